/*
 * Plays the altar and the pavilion through their screens against a local game and checks what the
 * player sees and owns. All tests share the one game that is entered at the start, so draws,
 * claimed chests and the current day carry over. Their order matters: the numbers of later tests
 * follow from the draws of earlier ones.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency, Item } from '#app/enum/goods';
import { CmdRedPointType } from '#app/generated/enums';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { agree, isOpen, refuse, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

const { diamonds } = Currency;
const voucher = 200021;

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['treasure-pavilion', 'summon'] });
  game.change(({ role }) => Object.assign(role, { level: 40 }));
});

const ctrl = () => DI.CtrlMgr.CtrltreasurePavilion;

async function openAltar(): Promise<Component> {
  ctrl().openDL();
  await screensSettled();
  return ctrl().dragonSoulMain.ui!.com;
}

const owned = () => [game.player.count(voucher), game.player.count(diamonds)];
const boxes = (altar: Component) => [0, 1, 2, 3].map(index => altar.tm(`box_${index}`));
const pages = (altar: Component) => boxes(altar).map(box => box.tmc('lv').selectedPage);

it('the first draw of a day is free; later ones cost vouchers, or what the player agrees to pay', async () => {
  game.setOwned(voucher, 3);
  // Enough for the seven offerings that lack a voucher, at 180 each, but not for the whole price
  // of ten. The draw is refused without a dialog.
  game.setOwned(diamonds, 1799);
  const altar = await openAltar();
  expect(altar.tmc('free').selectedPage).toBe('1');
  await tap(altar.tm('btn_free'));
  // The free draw costs nothing but counts towards the daily limit.
  expect([altar.tmc('free').selectedPage, altar.tm('com_day.lb_day').text, owned()]).toEqual([
    '0',
    '每日次数：1/100',
    [3, 1799],
  ]);
  await tap(altar.tm('btn_ten'));
  expect([game.tips, isOpen('ProxyTip')]).toEqual([['资源不足'], false]);

  game.setOwned(diamonds, 5000);
  await tap(altar.tm('btn_ten'));
  // 3 of the 10 offerings take vouchers, the other 7 cost 180 each.
  expect(await refuse()).toBe('是否消耗1260元宝祭祀10次');
  expect(owned()).toEqual([3, 5000]);
  await tap(altar.tm('btn_ten'));
  await agree();
  // Agreeing uses up the 3 vouchers and takes 1260 from the 5000 diamonds, which leaves 3740.
  expect([altar.tm('com_day.lb_day').text, owned()]).toEqual(['每日次数：11/100', [0, 3740]]);

  // The new day brings back the free draw. The count of the day starts again too, on which the
  // limit of 100 in a later test relies.
  await game.nextDay();
  expect(altar.tmc('free').selectedPage).toBe('1');
});

it('draws unlock chests, which can be claimed once in every round', async () => {
  game.setOwned(voucher, 200);
  const altar = await openAltar();
  // The sample player has made eleven draws before.
  for (let draw = 0; draw < 2; draw++) await tap(altar.tm('btn_ten'));
  // 11 + 20 = 31 draws reach the chests at 10 and 30, but not those at 60 and 100.
  expect(boxes(altar).map(box => [box.tm('lb_num').text, box.tmc('可领取').selectedPage])).toEqual([
    ['10', '是'],
    ['30', '是'],
    ['60', '否'],
    ['100', '否'],
  ]);
  const before = game.player.count(diamonds);
  await tap(boxes(altar)[0]);
  await tap(boxes(altar)[1]);
  // The first digit of a page is the chest's place, the second is 1 once it has been emptied. Both
  // claims together bring 300 diamonds.
  expect([pages(altar), game.player.count(diamonds)]).toEqual([['11', '21', '30', '40'], before + 300]);
  // This chest isn't unlocked yet, so the tap opens the preview of its contents instead of
  // claiming it.
  await tap(boxes(altar)[2]);
  const preview = ctrl().dragonSoulReward;
  const goods = preview.ui!.com.tm('list', List).getItemDatas();
  expect(goods).toEqual([
    { refId: Item.choiceChest, number: 2 },
    { refId: Item.rareVoucher, number: 3 },
  ]);
  preview.unload();
  await screensSettled();

  for (let draw = 0; draw < 8; draw++) await tap(altar.tm('btn_ten'));
  // 31 + 80 = 111 draws complete a round of 100 and leave 11 in the next one, hence the gauge at
  // 0.11. No chest looks emptied in the new round.
  expect([altar.tm('pro').scaleY, pages(altar)]).toEqual([0.11, ['10', '20', '30', '40']]);
  const [first, second, third] = boxes(altar).map(box => box.tmc('可领取').selectedPage);
  // The first chest is reached again with 11 draws, the second needs 30. The third was reached in
  // the last round and not claimed, and it can still be claimed now.
  expect([first, second, third]).toEqual(['是', '否', '是']);
});

it('limits the number of draws per day', async () => {
  const altar = await openAltar();
  const before = owned();
  await tap(altar.tm('btn_ten'));
  // The test before made ten draws of ten on this day, so the limit is reached and another ten
  // cost nothing.
  expect([altar.tm('com_day.lb_day').text, owned()]).toEqual(['每日次数：100/100', before]);
  // The free draw isn't possible any more, so the badge only counts the chests.
  const badge = game.player.records.CmdRedPointVO.find(CmdRedPointType.dragon_soul, 0)?.number;
  // Three chests are open to claim: the one at 10 of the new round, and those at 60 and 100 left
  // from the last.
  expect([altar.tmc('free').selectedPage, badge]).toEqual(['1', 3]);
});

it("shows a chest's reward before its state is loaded, so that a second tap doesn't reach the chest", async () => {
  const altar = await openAltar();
  // The state that is requested after the claim never arrives, so the reward has to show without
  // it. Only one call is replaced, which is why the altar must be open before.
  vi.spyOn(DI.ModelMgr.ModelTreasurePavilion, 'CmdSummonInfoReqMsg').mockReturnValueOnce(
    new Promise(() => {}),
  );
  await tap(boxes(altar)[2]);
  expect(game.rewards).toHaveLength(1);
});

it("shows the player's own records, and the best of others", async () => {
  ctrl().openDL_record();
  await screensSettled();
  const record = ctrl().dragonSoulRecord.ui!.com;
  const everybodys = record.tm('list', List).numItems;
  await tap(record.tm('tg_own'));
  // The list holds 50 records, although the earlier tests made 111 draws.
  expect(record.tm('list', List).numItems).toBe(50);
  expect(everybodys).toBeGreaterThan(0);
});

it("the pavilion's entries open if they are unlocked", async () => {
  ctrl().openMain();
  await screensSettled();
  const [altar, beads] = rowsOf(ctrl().treasurePavilionMain.ui!.com);
  expect(altar.tmc('红点').selectedPage).toBe('有');
  await tap(beads);
  // The second entry doesn't open for this player, so the pavilion stays loaded.
  expect([ctrl().treasurePavilionMain.isLoad, game.tips.length]).toEqual([true, 1]);
  await tap(altar);
  expect([ctrl().treasurePavilionMain.isLoad, ctrl().dragonSoulMain.isLoad]).toEqual([false, true]);
});
