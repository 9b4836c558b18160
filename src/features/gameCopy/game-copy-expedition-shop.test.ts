/*
 * Buys from the shop screen in a local game and checks its header, limits, restocking, locks and
 * shared lists. The tests share one game and one clock and build on each other: a purchase made in
 * one still counts in the next, so their order matters.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { ShopNeedType } from '#app/enum/shop';
import { TimeUtil } from '#app/utils/time-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { hour } from '#sandbox/core/durations';
import { clock } from '#test/headless/clock';
import { openScreen, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlGameCopy } from './index';

const { heroSouls } = Currency;
const swapWare = 481_002;

let game: LocalGame;
let ctrl: CtrlGameCopy;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['shop', 'sage'] });
  // The purchase dialog belongs to the `Sage` feature, so that has to be loaded as well.
  await Promise.all([import('./index'), import('../Sage')]);
  ctrl = DI.CtrlMgr.CtrlGameCopy as CtrlGameCopy;
});

const openShop = (keys: string | string[]) => openScreen(ctrl.gameCopyExpeditionShop, keys);

/** A tap on the price buys. A tap on the picture would open its tooltip. */
const price = (ware: Component) => ware.tm('lb_cost');

it('an item is bought with the currency of the shop', async () => {
  game.gain({ refId: heroSouls, number: 1000 });
  const owned = game.player.count(heroSouls);
  const shop = await openShop('sage_exchange');
  expect(['title', 'lb_reset', 'lb_money'].map(name => shop.tm(name).text)).toEqual([
    '聚义',
    '本商城每周一重置',
    String(owned),
  ]);
  await tap(price(rowsOf(shop)[1]));
  const dialog = (await DI.CtrlMgr.getCtrlSage())!.SageShopPurchase;
  await tap(dialog.ui!.com.tm('btn_sure'));
  expect(game.rewards).toHaveLength(1);
  // One item costs 300, and the limit counts it as 1 of 10.
  expect(shop.tm('lb_money').text).toBe(String(owned - 300));
  expect(rowsOf(shop)[1].tm('lb_limit').text).toBe('1/10');

  game.setOwned(heroSouls, 0);
  await tap(price(rowsOf(shop)[1]));
  expect(game.tips).toEqual([expect.stringContaining('不足无法购买!')]);
});

it('the shop restocks as soon as its hour has come', async () => {
  const shop = await openShop('sage_exchange');
  // The purchase of the test before still counts here, which gives the restock something to reset.
  expect(rowsOf(shop)[1].tm('lb_limit').text).toBe('1/10');
  // Ends two seconds after the weekly reset, so the open shop has had time to notice it.
  await clock.pass(TimeUtil.getNextWeekDay(clock.now, 1) - clock.now + 2000, hour);
  await screensSettled();
  expect(rowsOf(shop)[1].tm('lb_limit').text).toBe('0/10');
});

it('an item that is not unlocked yet says so, wherever the player taps on it', async () => {
  const row = DI.Ref.RefMgrshopRef.getRef('shopRefId', swapWare)!;
  const before = { ...row };
  // Changes the shared table row in place, so the shop sees the lock when it opens.
  Object.assign(row, { purchaseAuthority: ShopNeedType.GRASSLAND, parameter: '60' });
  const ware = rowsOf(await openShop('sage_exchange'))[1];
  expect([ware.tmc('解锁').selectedPage, ware.tm('lb_lock').text]).toEqual(['否', '60层解锁']);
  await tap(ware.tm('com_item'));
  expect(game.tips).toEqual(['未解锁']);
  // `before` may lack these two keys, and copying it back alone would then leave the lock in
  // place. Hence they are cleared first, and the old values, if there were some, follow.
  Object.assign(row, { purchaseAuthority: undefined, parameter: undefined }, before);
});

it('several shops can share one list', async () => {
  const shop = await openShop(['platform', 'guild']);
  // The title is that of the first key, though the items of both shops are listed.
  expect(shop.tm('title').text).toBe('竞技商城');
  const labels = ['platform', 'guild'].map(key => DI.Ref.RefMgrshopLabelRef.getRef('key', key)!.id);
  const wares = DI.Ref.RefMgrshopRef.getRefAll().filter(({ shopType }) => labels.includes(shopType));
  expect(shop.tm('list', List).numItems).toBe(wares.length);
});
