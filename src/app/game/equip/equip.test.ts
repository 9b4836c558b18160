/*
 * Plays through choosing, wearing, composing, raising and selling equipment, partly by tapping the
 * real screens and partly by sending the requests directly. Each test enters a new `LocalGame`,
 * gives the player some pieces and then compares the screens with the cached records. The checks
 * use the first hero in the cache, and the small helpers read the cache again on each call, so
 * they show the state after the latest answer.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { EquipComposeType, EquipInfoState, EquipPutOnOrTakeOffType } from '#app/enum/equip';
import { Currency } from '#app/enum/goods';
import { CmdEquipmentType } from '#app/generated/enums';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { smithyGoods } from '#ref/shared/equip-goods';
import { actionsSince } from '#sandbox/task/actions';
import { clock } from '#test/headless/clock';
import { openScreen } from '#test/headless/open';
import { screensSettled, tapAndWait as tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { CtrlHero } from '../hero/ctrl-hero';
import { MonsterVO } from '../hero/monster-vo';
import { CtrlEquip } from './ctrl-equip';
import { Equip } from './equip';

const { Weapon, Clothes } = CmdEquipmentType;
const { gold } = Currency;
const { tempering } = smithyGoods;
/**
 * The two swords compete for the weapon slot, and `ironSword` is the better one. The other two
 * pieces have slots of their own.
 */
const [plainSword, ironSword, armour, bracelet] = [600_101, 600_201, 600_103, 600_104];
/**
 * `redSword` turns into `suitSword` after four stars, and `thirdSuitSword` is the second piece
 * that it can then be recast into.
 */
const [redSword, suitSword, thirdSuitSword, suitArmour] = [600_601, 600_701, 600_721, 600_703];

let game: LocalGame;

beforeEach(async () => {
  game = await LocalGame.enter({ features: ['equip'] });
});

/**
 * Each id becomes an entry of its own, so repeating an id gives several pieces.
 */
const give = (...refIds: number[]) => game.gain(refIds.map(refId => ({ refId, number: 1 })));
const hero = () => DI.CacheMgr.getTlCmdHero()[0];
const worn = () => hero().equipments.map(({ equipmentRefId }) => equipmentRefId);
const model = () => DI.ModelMgr.ModelEquip;

async function openHero(): Promise<Component> {
  return openScreen(CtrlHero.instance.heroInfo, { vo: hero(), list: true });
}

/** Rows of the popup to choose equipment. */
function choices(): Component[] {
  // The popup must be open, because its `ui` is asserted to exist.
  const list = CtrlEquip.instance.EquipPutOnDown.ui!.com.tm('list_mid', List);
  return list.children as Component[];
}

test("tapping an empty slot offers pieces with their power gain, and tapping a filled one opens the piece's details", async () => {
  give(ironSword, plainSword, armour);
  const page = await openHero();
  expect(page.tm('btn_one_equip').text).toBe('一键穿戴');
  await tap(page.tm(`btn_equip_${Weapon}`));
  // The armour is missing here because it doesn't fit the weapon slot.
  expect(choices().map(row => row.tm('lb_name').text)).toEqual(['精铁剑', '布衣剑']);
  // Taken before the piece is put on, so that the real increase can be compared with the promised
  // gain.
  const power = hero().configInfo!.monsterPower;
  const [best] = choices();
  // Removes the sign too: 战力-12 would become 12. That is fine here, because a first weapon raises
  // the power.
  const gain = Number(best.tm('lb_gain').text.replace(/\D/g, ''));
  await tap(best.tm('btn_put_up'));
  expect([CtrlEquip.instance.EquipPutOnDown.isLoad, worn()]).toEqual([false, [ironSword]]);
  expect(hero().configInfo!.monsterPower - power).toBe(gain);

  await tap(page.tm(`btn_equip_${Weapon}`));
  const tips = CtrlEquip.instance.EquipInfo.ui!.com;
  expect(tips.tm('lb_name').text).toBe('精铁剑【精炼+0】');
  await tap(tips.tm('btn_change'));
  // The worn sword comes first and is marked as selected.
  expect(choices().map(row => row.tmc('选中').selectedPage)).toEqual(['是', '否']);
  expect(choices()[1].tm('lb_gain').text).toMatch(/^战力-\d/);
  await tap(choices()[0].tm('btn_put_down'));
  // Unlike putting on, taking off keeps the popup open, and both swords are on offer again.
  expect([CtrlEquip.instance.EquipPutOnDown.isLoad, worn(), choices().length]).toEqual([true, [], 2]);
});

test('one button equips the best pieces, and then takes off all', async () => {
  give(plainSword, ironSword, armour, bracelet);
  const page = await openHero();
  await tap(page.tm('btn_one_equip'));
  // Four pieces were given but three are worn, because `ironSword` wins the slot over
  // `plainSword`. The button's label then switches to taking off.
  expect([worn(), page.tm('btn_one_equip').text]).toEqual([[ironSword, armour, bracelet], '一键卸下']);
  await tap(page.tm('btn_one_equip'));
  expect([worn(), page.tm('btn_one_equip').text]).toEqual([[], '一键穿戴']);
});

test('a choice that the server refuses can be repeated', async () => {
  give(plainSword);
  CtrlEquip.instance.EquipPutOnDown.load({ monsterUniqueId: hero(), equipType: Weapon });
  await screensSettled();
  // Affects a single call, so it is set right before the tap. The second tap reaches the game
  // again and shows that a refusal doesn't block the button.
  vi.mocked(DI.Net.send).mockResolvedValueOnce(undefined);
  await tap(choices()[0].tm('btn_put_up'));
  expect([CtrlEquip.instance.EquipPutOnDown.isLoad, worn()]).toEqual([true, []]);
  await tap(choices()[0].tm('btn_put_up'));
  expect(worn()).toEqual([plainSword]);
});

test('client and server calculate the same power for any equipment', async () => {
  const rows = DI.Ref.RefMgrequipmentRef.getRefAll();
  give(...rows.map(({ refId }) => refId));
  const { PutOn, TakeOff } = EquipPutOnOrTakeOffType;
  for (let step = 0; step < 50; step++) {
    // Strides through the pieces by 17 and wraps around at the end: step 0 takes index 0, step 1
    // index 17 if there are that many.
    const piece = model().equips[(step * 17) % rows.length];
    // A worn piece is taken off and a free one put on, so the power is compared after both kinds
    // of change.
    const operation = piece.owner ? TakeOff : PutOn;
    await model().CmdEquipmentPutOnOrTakeOffReqMsg(operation, piece.uniqueId, hero().monsterUniqueId);
    expect(MonsterVO.of(hero()).getFightValue()).toBe(hero().configInfo!.monsterPower);
  }
  // Two pieces in the same slot would give fewer types than pieces, so equal numbers prove that
  // putting on replaces the old piece.
  expect(new Set(hero().equipments.map(piece => new Equip(piece).ref!.type)).size).toBe(
    hero().equipments.length,
  );
});

test('two pieces of a suit give more power than each of them alone', async () => {
  const power = () => hero().configInfo!.monsterPower;
  // Takes everything off first and returns the gain over the bare hero, so the calls don't
  // influence each other.
  const wear = async (...refIds: number[]) => {
    await model().CmdEquipmentOncePutOnOrTakeOffReqMsg(
      EquipPutOnOrTakeOffType.TakeOff,
      hero().monsterUniqueId,
    );
    const bare = power();
    for (const refId of refIds) {
      const piece = model().equips.find(({ itemRefId }) => itemRefId === refId)!;
      await model().CmdEquipmentPutOnOrTakeOffReqMsg(
        EquipPutOnOrTakeOffType.PutOn,
        piece.uniqueId,
        hero().monsterUniqueId,
      );
    }
    return power() - bare;
  };
  give(suitSword, suitArmour);
  // Without a suit bonus both sides would be equal, which is why the comparison is strict.
  expect(await wear(suitSword, suitArmour)).toBeGreaterThan(
    (await wear(suitSword)) + (await wear(suitArmour)),
  );
});

test('three pieces compose a better one, and composing all continues with the results', async () => {
  game.gain({ refId: gold, number: 1e7 });
  give(...Array.from({ length: 10 }, () => plainSword));
  // Ten pieces at three each allow floor(10 / 3) = 3 compositions. The gold is plentiful, so the
  // pieces set the limit.
  expect(model().getCanCompose(ironSword)).toMatchObject({
    equipHas: 10,
    equipNeed: 3,
    totalNum: 3,
    tipLabel: '',
  });
  const preview = vi.fn();
  DI.DIEvent.addEvent(DIEventType.EQUIP_COMPOSE_PREVIEW, undefined, preview);
  await model().CmdEquipmentForgeReqMsg(ironSword, 0, EquipComposeType.PREVIEW, Weapon);
  const names = (pieces: readonly { refId: number; number: number }[]) =>
    pieces.map(({ refId, number }) => [refId, number]);
  // Ten swords make three `ironSword` with one left over, and those three make one 600_301. The
  // preview lists just the final result and uses nothing up.
  expect(names(preview.mock.calls[0][0].reward.tlCmdGoods)).toEqual([[600_301, 1]]);
  expect(model().equips).toHaveLength(10);
  // Does what the preview promised. The first stage composes three pieces and the second one more,
  // which gives the four that are counted below.
  await model().CmdEquipmentForgeReqMsg(ironSword, 0, EquipComposeType.ALL_FORGE_TYPE, Weapon);
  expect(model().equips.map(({ itemRefId }) => itemRefId)).toEqual([plainSword, 600_301]);
  // The task counter counts composed pieces, but not previews.
  expect(actionsSince(game.player, 'CmdEquipmentForgeReqMsg', 0)).toBe(4);
  const com = await openScreen(CtrlEquip.instance.EquipComposeRecord);
  // Both stages came from one request and appear as a single record.
  expect([com.tmc('状态').selectedPage, com.tm('list_mid', List).children.length]).toEqual(['有', 1]);
});

test('an equipped red piece gains stars, and then can change its suit', async () => {
  give(redSword);
  const [piece] = model().equips;
  await model().CmdEquipmentPutOnOrTakeOffReqMsg(
    EquipPutOnOrTakeOffType.PutOn,
    piece.uniqueId,
    hero().monsterUniqueId,
  );
  CtrlEquip.instance.EquipInfo.load({ equip: piece, state: EquipInfoState.onHero, cmdMonsterVO: hero() });
  await screensSettled();
  await tap(CtrlEquip.instance.EquipInfo.ui!.com.tm('按钮_进阶'));
  // Looks the popup up on each call, since it doesn't exist until the button has been tapped.
  const upgrade = () => DI.CtrlMgr.CtrlEquip.tmUI.get('EquipUpgrade')!.ui!.com;
  await tap(upgrade().tm('btn_grade'));
  // The first tap lacks materials: the player gets a tip and the piece stays as it was.
  expect([worn(), game.tips]).toEqual([[redSword], ['淬火石不足']]);
  game.gain([gold, tempering, smithyGoods.recasting].map(refId => ({ refId, number: 1e7 })));
  // Four taps on the same open popup, which refreshes after each star. The last one makes the
  // piece ready for recasting.
  for (let star = 1; star < 5; star++) await tap(upgrade().tm('btn_grade'));
  expect([worn(), upgrade().tmc('类型').selectedPage]).toEqual([[suitSword], '重铸']);
  await tap(upgrade().tm('list_suit', List).getChildAt(1));
  // New equipment doesn't change the player's choice.
  give(plainSword);
  await clock.pass(60);
  await tap(upgrade().tm('btn_recast'));
  // If the refresh had reset the choice, the sword would have become the first target instead of
  // the second.
  expect(worn()).toEqual([thirdSuitSword]);
});

test('only pieces that nobody wears can be sold', async () => {
  // Two equal pieces, so that one can be worn while the other stays free to be sold.
  give(plainSword, plainSword);
  const [piece] = model().equips;
  await model().CmdEquipmentPutOnOrTakeOffReqMsg(
    EquipPutOnOrTakeOffType.PutOn,
    piece.uniqueId,
    hero().monsterUniqueId,
  );
  const before = game.player.count(gold);
  // Tries to sell the worn piece directly. The server must refuse, which the checks at the end
  // confirm.
  await model().CmdEquipSaleReqMsg([piece.uniqueId], []);
  DI.CtrlMgr.CtrlBag.showPanelItemSell({ refId: plainSword, number: 1 });
  await screensSettled();
  await tap(DI.CtrlMgr.CtrlBag.ItemSell.ui!.com.tm('btn_ok'));
  expect(model().equips.map(({ uniqueId }) => uniqueId)).toEqual([piece.uniqueId]);
  // The gold rises by the price of one sword, so just the free piece was sold.
  expect(game.player.count(gold)).toBe(before + 500);
});

test("a hero's equipment returns to the bag when the hero is used up", async () => {
  const { monsterRefId } = hero();
  // Gains a second hero of the same kind, which the first one can use up, and the gold for it.
  game.change(player =>
    player.gain([
      { refId: monsterRefId, number: 1 },
      { refId: gold, number: 1e7 },
    ]),
  );
  // The new hero is expected at the end of the list.
  const used = DI.CacheMgr.getTlCmdHero().at(-1)!.monsterUniqueId;
  give(armour);
  const [piece] = model().getEquipOfType(Clothes);
  await model().CmdEquipmentPutOnOrTakeOffReqMsg(EquipPutOnOrTakeOffType.PutOn, piece.uniqueId, used);
  expect(piece.owner?.monsterUniqueId).toBe(used);
  await DI.ModelMgr.ModelHero.cmdMonsterStarUpReqMsg(
    hero().monsterUniqueId,
    [{ index: 0, monsterUniqueId: [used] }],
    [],
  );
  // `piece` is the same object as before the star-up, so its `owner` has to follow the cache
  // instead of keeping the old hero.
  expect([DI.CacheMgr.getCmdMonsterVO(used), piece.owner]).toEqual([undefined, undefined]);
  expect(model().equips).toHaveLength(1);
});
