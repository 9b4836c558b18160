/*
 * Plays through the shop in a local game: buying, refusals, refreshes, automatic purchases and the
 * change of day. The tests share one player and one clock and must run in this order. For example,
 * the ware bought first is the sold-out one of the second test, and the five goods chosen in the
 * fourth are expected by the fifth. Tests that cross midnight move `clock.now` by 24 hours and
 * never set it back.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { Toggle } from '#platform/ui/toggle';
import { hour } from '#sandbox/core/durations';
import { clock } from '#test/headless/clock';
import { agree, isOpen, openScreen, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlMysticalShop } from './index';

const { gold, diamonds } = Currency;

let game: LocalGame;
let ctrl: CtrlMysticalShop;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['shop'] });
  // The import of `CtrlMysticalShop` above is for types only and vanishes at run time, so this one
  // runs the module. The controller is read after it.
  await import('./index');
  ctrl = DI.CtrlMgr.CtrlMysticalShop as CtrlMysticalShop;
  game.gain([gold, diamonds].map(refId => ({ refId, number: 10_000_000 })));
});

const openBazaar = () => openScreen(ctrl.MysticalShop);

/**
 * Yields the page name of the ware's `售完` state: `是` when sold out, `否` otherwise.
 */
const soldOut = (ware: Component) => ware.tmc('售完').selectedPage;

it('each item is sold once, after a confirmation', async () => {
  const bazaar = await openBazaar();
  // The shop offers nine wares, none of them sold at first.
  expect(rowsOf(bazaar).map(soldOut)).toEqual(Array(9).fill('否'));
  await tap(rowsOf(bazaar)[2].tm('btn_buy'));
  expect(await agree()).toMatch(/^是否购买.*（拥有:/);
  expect(game.rewards).toHaveLength(1);
  expect(soldOut(rowsOf(bazaar)[2])).toBe('是');
});

it('a tip names the currency that the player lacks', async () => {
  const bazaar = await openBazaar();
  // Takes all the player's gold and diamonds and remembers the amounts, so that they can be given
  // back for the later tests.
  const owned = [gold, diamonds].map(refId => ({ refId, number: game.player.count(refId) }));
  game.change(player => player.pay(owned));
  for (const ware of rowsOf(bazaar)) await tap(ware.tm('btn_buy'));
  game.gain(owned);
  // One of the nine is sold out.
  const reason = expect.stringMatching(/^(元宝不足，请前往充值|铜钱不足无法购买)$/);
  expect(game.tips).toEqual(Array(8).fill(reason));
});

it('ten refreshes are free; later ones get more expensive up to a daily limit', async () => {
  const bazaar = await openBazaar();
  const key = bazaar.tm('btn_refresh');
  const before = game.player.role.diamond;
  expect(key.text).toBe('刷新(10/10)');
  for (let times = 0; times < 10; times++) await tap(key);
  // The ten free refreshes opened no dialog and cost no diamonds; the button now shows the first
  // price, 20.
  expect([key.text, isOpen('ProxyTip'), game.player.role.diamond]).toEqual(['20刷新', false, before]);
  for (let times = 0; times < 10; times++) {
    await tap(key);
    await agree();
  }
  // Ten paid refreshes: four at 20, five at 40 and one at 80, which makes 360 diamonds. The
  // eleventh is refused below.
  expect(game.player.role.diamond).toBe(before - 4 * 20 - 5 * 40 - 80);
  await tap(key);
  expect(game.tips).toEqual(['今日刷新次数已达上限']);
  // Two hours bring back one free refresh. Letting the clock run for a moment gives the open
  // window time to reload itself.
  clock.now += 2 * hour;
  await clock.pass(2000);
  expect(key.text).toBe('刷新(1/10)');
});

it('chosen goods are bought automatically when they appear', async () => {
  // Drops the rewards of earlier tests, so that the last entry below belongs to this refresh.
  game.rewards.length = 0;
  // The previous test used up the day's paid refreshes, so this one starts a day later.
  clock.now += 24 * hour;
  const bazaar = await openBazaar();
  await tap(bazaar.tm('btn_auto'));
  await tap(bazaar.tm('btn_autoList'));
  const list = ctrl.MysticalShopAutoChoose.ui!.com;
  for (const row of rowsOf(list).slice(0, 5)) await tap(row.tm('tg'));
  await tap(list.tm('btn_sure'));
  expect(ctrl.MysticalShopAutoChoose.isLoad).toBe(false);

  await tap(bazaar.tm('btn_refresh'));
  const bought = rowsOf(bazaar).filter(ware => soldOut(ware) === '是');
  // Without this check the comparisons below would also hold for two empty lists.
  expect(bought.length).toBeGreaterThan(0);
  expect(bought.map(ware => ware.tmc('自动购买').selectedPage)).toEqual(bought.map(() => '是'));
  // All automatic purchases of one refresh arrive together, as a single reward entry.
  expect(game.rewards.at(-1)).toHaveLength(bought.length);

  ctrl.MysticalShopRecord.load();
  await screensSettled();
  // The record's outer rows each stand for a day and contain a list of that day's purchases.
  const [day] = rowsOf(ctrl.MysticalShopRecord.ui!.com);
  expect(day.tm('list', List).numItems).toBe(bought.length);
});

it('the saved choice is kept if its list fails to load', async () => {
  const { id } = DI.Ref.RefMgrshopLabelRef.getRef('key', 'bazaar')!;
  const { ModelMysticalShop } = DI.ModelMgr;
  const chosen = async () => (await ModelMysticalShop.CmdShopBuyAutoListReqMsg(id))!.refIdList;
  const before = await chosen();
  // Only the next call fails. The call in the last line of the test reaches the server again and
  // reads what is really saved.
  vi.spyOn(ModelMysticalShop, 'CmdShopBuyAutoListReqMsg').mockResolvedValueOnce(undefined);
  ctrl.MysticalShopAutoChoose.load({ shopId: id });
  await screensSettled();
  // The button is disabled, so this tap must send nothing. If it did, the empty set would replace
  // the five saved goods.
  await tap(ctrl.MysticalShopAutoChoose.ui!.com.tm('btn_sure'));
  expect([before.length, await chosen()]).toEqual([5, before]);
});

it('goods of yesterday are not bought after midnight', async () => {
  const bazaar = await openBazaar();
  game.rewards.length = 0;
  await tap(rowsOf(bazaar)[3].tm('btn_buy'));
  // Midnight passes while the confirmation is open; agreeing then gives a tip and no purchase.
  clock.now += 24 * hour;
  await agree();
  expect([game.tips, game.rewards]).toEqual([['商品已刷新'], []]);
});

it('a refresh whose automatic purchases were in doubt yesterday is not made after midnight', async () => {
  const bazaar = await openBazaar();
  // Automatic buying is still on from the earlier test. The warning below depends on it.
  expect(bazaar.tm('btn_auto', Toggle).selected).toBe(true);
  const owned = [gold, diamonds].map(refId => ({ refId, number: game.player.count(refId) }));
  game.change(player => player.pay(owned));
  // The warning needs an earlier refresh that left goods unpaid, so the first refresh without
  // money can't show it yet.
  while (!isOpen('ProxyTip')) await tap(bazaar.tm('btn_refresh'));
  // Copies the items into a new array, so that a later change of the list can't alter the saved
  // one.
  const wares = () => [...bazaar.tm('list', List).getItemDatas()];
  clock.now += 24 * hour;
  await clock.pass(2000);
  // Taken after the window has had time to load the new day's goods; agreeing to yesterday's
  // question must leave these as they are.
  const before = wares();
  expect(await agree()).toMatch(/货币不足/);
  expect([game.tips, wares()]).toEqual([['商品已刷新'], before]);
});
