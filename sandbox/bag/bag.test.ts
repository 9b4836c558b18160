/*
 * Tests the bag through the requests a client sends: using, selling and combining items, and the
 * marks for new goods. Tests of refusals first set up or count the goods, then check the text of
 * the refusal. The others compare the reward in the answer with what the player owns afterwards.
 * Tests whose goods belong to other features load the rules of those features as well.
 */
import { expect, test } from 'vitest';
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { gems } from '#ref/hero-gems';
import { fragmentsOf } from '#ref/shared/fragments';
import { gemGoods } from '#ref/shared/hero-gem-goods';
import { callingCharm, inkKirin, qiongqi } from '#ref/shared/pet-goods';
import { portraits } from '#ref/shared/wife-goods';
import { secondsPerDay } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { enterAsNewRole } from '#sandbox/core/test-client';

const { commonVoucher, goldChest, campaignChest, choiceChest, ascensionPill } = Item;
const heroDebris = 900105;

// Each row holds the case, the request and the text of the refusal. The order of checks in the
// handler decides which text appears.
test.each([
  ['more items than the player owns', { itemRefId: goldChest, useCount: 9 }, '铜钱箱不足'],
  ['0 items', { itemRefId: goldChest, useCount: 0 }, '数量错误'],
  ['a negative number of items', { itemRefId: goldChest, useCount: -1 }, '数量错误'],
  ['an item that is only a currency', { itemRefId: commonVoucher, useCount: 1 }, '该道具不能直接使用'],
  ['a pack without a choice', { itemRefId: choiceChest, useCount: 1 }, '请选择奖励'],
  ['an unknown item', { itemRefId: 5, useCount: 1 }, '配置不存在'],
])('refuses to use %s', (_case, request, text) => {
  const client = enterAsNewRole();
  const counts = () => [goldChest, commonVoucher, choiceChest].map(refId => client.player.count(refId));
  // The handler takes the item before it looks for its content, so the choice and the currency
  // cases also prove that a refusal gives back what was taken.
  const before = counts();
  expect(() => client.ask('CmdItemUseReqMsg', request)).toThrow(text);
  expect(counts()).toEqual(before);
});

test('a random box gives one of its rewards each time', () => {
  const client = enterAsNewRole();
  client.player.gain({ refId: campaignChest, number: 40 });
  const { reward } = client.ask('CmdItemUseReqMsg', { itemRefId: campaignChest, useCount: 40 });
  // Equal rewards arrive added up. Dividing by the amount of one draw gives the number of draws:
  // 60 vouchers at 5 each are 12. These must add up to the 40 boxes.
  const times = reward!.tlCmdGoods.map(
    ({ refId, number }) =>
      number / { [commonVoucher]: 5, [ascensionPill]: 100, [Currency.diamonds]: 50 }[refId]!,
  );
  expect(times).toHaveLength(3);
  expect(times.reduce((sum, time) => sum + time)).toBe(40);
});

test('goods are marked as new until they are viewed or the next day begins', () => {
  let now = 1_800_000_000_000;
  const client = enterAsNewRole({ now: () => now });
  const { records } = client.player;
  // An item and a gem are checked because they are kept in different records.
  const areNew = () => [records.CmdItemVO.get(campaignChest).new, records.CmdGemstoneVO.all()[0].new];
  const gain = () => client.player.gain({ refId: campaignChest, number: 1 });
  gain();
  client.player.gain({ refId: gems[0].refId, number: 1 });
  expect(areNew()).toEqual([true, true]);
  now += secondsPerDay * 1000;
  // Marks are cleared when the player enters the game on another day, so moving the clock isn't
  // enough.
  client.reconnect();
  client.logIn();
  client.ask('CmdPlayerDataReqMsg');
  // More of an item that is already in the bag doesn't mark it as new again.
  gain();
  expect(areNew()).toEqual([false, false]);
});

test("locked items and items without a price can't be sold", () => {
  const client = enterAsNewRole();
  expect(() => client.ask('CmdItemSaleReqMsg', { itemRefId: commonVoucher, saleCount: 1 })).toThrow(
    '该道具不能出售',
  );
  // The price is checked before the lock, so this must be an item that can be sold.
  client.player.records.CmdItemVO.put({ itemRefId: 200009, count: 2, lock: true });
  expect(() => client.ask('CmdItemSaleReqMsg', { itemRefId: 200009, saleCount: 1 })).toThrow('该道具已锁定');
});

test('heroes are only assembled while there are free slots', () => {
  const client = enterAsNewRole();
  const { role, records } = client.player;
  // Leaves two free slots for the three heroes requested below.
  role.maxMonsterCount = records.CmdMonsterVO.size + 2;
  records.CmdItemVO.put({ itemRefId: heroDebris, count: 70 });
  const answer = client.ask('CmdItemCompoundReqMsg', { list: [{ refId: HeroId.yueJin, count: 3 }] });
  expect(answer.heroGridFull).toBe(true);
  expect(answer.reward!.tlCmdGoods.map(({ refId }) => refId)).toEqual([HeroId.yueJin, HeroId.yueJin]);
  // Two heroes cost 20 fragments each, 70 - 40 = 30. The rest would pay for a third one, so the
  // slots are what limits the number.
  expect(client.player.count(heroDebris)).toBe(30);
});

// Each row holds the fragments, the exact number for one exchange and the possible results. Where
// several are possible, one is picked at random.
test.each([
  ['a vice general', 2_100_001, 30, [2_000_001]],
  ['a gem of the second level', gemGoods.fragments, 20, gems.map(({ refId }) => refId + 1)],
  ['an illusion', fragmentsOf(qiongqi), 20, [qiongqi]],
  ['a beauty', portraits, 50, [1_600_006]],
])('fragments can be exchanged for %s', async (_whole, fragment, number, wholes) => {
  const client = enterAsNewRole({ rules: await rulesOf('bag', 'hero', 'pet', 'wife') });
  const { player } = client;
  player.gain({ refId: fragment, number });
  const { reward } = client.ask('CmdItemCompoundReqMsg', { list: [{ refId: fragment, count: 1 }] });
  const [made] = reward!.tlCmdGoods;
  expect([player.count(fragment), player.count(made.refId)]).toEqual([0, 1]);
  expect(wholes).toContain(made.refId);
});

test('a second charm prolongs a borrowed illusion, and a duplicate gives mana', async () => {
  const client = enterAsNewRole({ rules: await rulesOf('bag', 'hero', 'pet') });
  const { player } = client;
  player.gain({ refId: callingCharm, number: 2 });
  client.ask('CmdItemUseReqMsg', { itemRefId: callingCharm, useCount: 2 });
  const { endTime } = player.records.CmdMagicCubeIllusionVO.get(inkKirin);
  // Each charm lends the illusion for 7 days, and the second one adds to the end of the first.
  expect(endTime - player.world.seconds).toBe(14 * secondsPerDay);
  player.gain({ refId: qiongqi, number: 2 });
  // The illusion is owned once. The second copy is turned into 500 mana.
  expect([player.count(qiongqi), player.count(Currency.beastMana)]).toEqual([1, 500]);
});
