/*
 * Plays the pack screen in one local game that the cases share, so packs bought and hours passed
 * in one case are the starting point of the next, and the order of the cases matters. `chosen` and
 * `price` read the selection and the price from the drawn component instead of the layer's fields.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Item } from '#app/enum/goods';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { day, hour } from '#sandbox/core/durations';
import { updateDisplay } from '#sandbox/events/displays';
import { clock } from '#test/headless/clock';
import { openScreen } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { sortPacks, topPack } from './pack-order';

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['activity/super-gift'] });
  await import('..');
  game.payAtOnce();
});

it('sorts packs by their end, and finds the one that ends last', () => {
  // Integer keys are iterated in ascending order, so the input is 3, 4, 5. Pack 5 ends at 100 and
  // comes first; 3 and 4 both end at 200 and go by `refId`. The last end is shared, so `topPack`
  // gives 1, the first of the two.
  const ends = { 5: 100, 4: 200, 3: 200 };
  const packs = sortPacks(
    Object.entries(ends).map(([refId, endTime]) => ({ refId: Number(refId), endTime })),
  );
  expect(packs.map(({ refId }) => refId)).toEqual([5, 3, 4]);
  expect(topPack(packs)).toBe(1);
});

const open = (isAutomatic?: boolean) => openScreen(DI.CtrlMgr.CtrlActivity!.superGift, isAutomatic);

const chosen = (com: Component) =>
  com.tm('list_page', List).children.map(tab => (tab as Component).tmc('选中').selectedIndex);
const price = (com: Component) => com.tm('btn_recharge.lb_pay').text;

it('does not open packs automatically after the player has opened them', async () => {
  const ctrl = DI.CtrlMgr.CtrlActivity!;
  ctrl.openSuperGiftAct(true);
  await open();
  ctrl.superGift.unload();
  await screensSettled();
  // Leaves time for an automatic opening, which mustn't happen because entering the screen has
  // cleared `AUTO_OPEN`.
  await clock.pass(2000);
  await screensSettled();
  expect(ctrl.superGift.isLoad).toBe(false);
});

it('removes a bought pack, and closes after the last one', async () => {
  const com = await open(true);
  // Opened with `true`, the screen starts on the second of two packs, the one that ends last.
  expect([chosen(com), price(com)]).toEqual([[0, 1], '68元']);
  await tap(com.tm('btn_left'));
  expect([chosen(com), price(com)]).toEqual([[1, 0], '30元']);
  // A payment notice without a purchase keeps the selected pack.
  await tap(com.tm('btn_right'));
  DI.Net.eventProxy.execute('CmdPayBC');
  expect(chosen(com)).toEqual([0, 1]);
  await tap(com.tm('btn_left'));
  const before = game.player.count(Item.ascensionPill);
  await tap(com.tm('btn_recharge'));
  // The bought pack is gone from the list, so the other one moves to index 0 and is the single,
  // selected tab.
  expect([game.player.count(Item.ascensionPill), chosen(com), price(com)]).toEqual([
    before + 400,
    [1],
    '68元',
  ]);
  // This purchase leaves no packs, and an empty list unloads the screen.
  await tap(com.tm('btn_recharge'));
  expect(DI.CtrlMgr.CtrlActivity!.superGift.isLoad).toBe(false);
});

it('offers a pack for two hours to a player who has reached a level', async () => {
  const news = vi.fn();
  DI.Net.eventProxy.addListener('CmdPreferenceGiftUpdateBC', undefined, news);
  game.change(({ role }) => {
    role.level = 27;
  });
  await DI.ModelMgr.ModelRechargeFund.CmdRechargeTypeInfoReqMsg(701);
  expect(news).toHaveBeenCalledTimes(1);
  const com = await open();
  expect([chosen(com), price(com)]).toEqual([[1], '30元']);
  // The jump takes the pack past its two hours; the screen then has to close without a tap.
  clock.now += 2 * hour;
  await clock.pass(1000);
  await screensSettled();
  expect(DI.CtrlMgr.CtrlActivity!.superGift.isLoad).toBe(false);
});

it('removes expired packs, and requests new ones', async () => {
  clock.now += 3 * day;
  game.change(player => updateDisplay(player, 'SUPER_GIFT'));
  const { superGift } = DI.CtrlMgr.CtrlActivity!;
  // Opened without `true`, the screen starts on the pack that ends first.
  expect(chosen(await open())).toEqual([1, 0]);
  superGift.unload();
  await screensSettled();
  clock.now += 30 * hour;
  // One of the two packs has expired meanwhile, so only the other gets a tab.
  expect(chosen(await open())).toEqual([1]);
});
