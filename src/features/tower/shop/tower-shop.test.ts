/*
 * Tests the trial tower's shop in one local game: locks by stars, currencies of the tabs, and the
 * weekly reset. The tests depend on their order, because the purchase made in the second one is
 * what the third expects to be reset.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { Item } from '#app/enum/goods';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { trialGoods } from '#ref/shared/tower-goods';
import { hour } from '#sandbox/core/durations';
import { earnStars } from '#sandbox/tower/stars';
import { clock } from '#test/headless/clock';
import { openScreen } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlTower } from '..';

const { tokens, starStones } = trialGoods;
const { commonVoucher, rareVoucher } = Item;
/**
 * The shop behind the first tab and a ware in it that needs more stars than the player has.
 */
const [lockedShop, lockedWare] = [410, 410_007];

let game: LocalGame;
let com: Component;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['tower', 'shop'] });
  await import('..');
  game.change(player => {
    player.role.level = 40;
    player.gain([
      { refId: tokens, number: 1500 },
      { refId: starStones, number: 12 },
    ]);
    // Five floors with three stars each give 15 stars.
    for (let floor = 1; floor <= 5; floor++) earnStars(player, floor, [1, 2, 3]);
  });
  await DI.ModelMgr.ModelTowerS.CmdTrialTowerInfoReqMsg();
});

async function open(): Promise<void> {
  const { towerShop } = DI.CtrlMgr.CtrlTower as CtrlTower;
  await openScreen(towerShop);
  com = towerShop.ui!.com;
}

const ware = (index: number) => com.tm('list_mid', List).getChildAt(index) as Component;

it('stars unlock items, which the server checks too', async () => {
  await open();
  // The 15 stars fall between the needs of these two neighbours, so the first is open and the
  // second locked.
  const locks = [5, 6].map(index => ware(index).tmc('权限').selectedPage);
  expect(locks).toEqual(['满足', '不满足']);
  await tap(ware(6));
  // Skips the screen's own check, so the second of the two equal tips comes from the server's
  // refusal.
  await DI.ModelMgr.ModelGameCopyExpedition.CmdShopPurchaseReqMsg(lockedShop, lockedWare);
  expect(game.tips).toEqual(['未解锁', '未解锁']);
});

it('each tab shows its currencies and the numbers of bought items', async () => {
  await open();
  // The first tab has a single currency, hence page 0 of resType.
  expect([com.tm('lb_money').text, com.tmc('resType').selectedIndex]).toEqual(['1500', 0]);
  const before = game.player.count(commonVoucher);
  // Two pieces cost 600 of the 1500 tokens and bring 10 vouchers, 5 for each.
  await DI.ModelMgr.ModelGameCopyExpedition.CmdShopPurchaseReqMsg(410, 410_001, 2);
  await screensSettled();
  expect(game.player.count(commonVoucher) - before).toBe(10);
  expect([ware(0).tm('lb_buy_limit').text, com.tm('lb_money').text]).toEqual(['2/5', '900']);

  await tap(com.tm('btn_tpye1'));
  // The second tab sells for two currencies: star stones come first and the remaining tokens
  // second.
  expect([com.tm('lb_money').text, com.tm('lb_money2').text, com.tmc('resType').selectedIndex]).toEqual([
    '12',
    '900',
    1,
  ]);
  await DI.ModelMgr.ModelGameCopyExpedition.CmdShopPurchaseReqMsg(411, 411_001);
  expect(game.player.count(rareVoucher)).toBeGreaterThanOrEqual(2);
  await screensSettled();
  // The purchase has used up all 12 star stones.
  expect(com.tm('lb_money').text).toBe('0');
});

it('the shop reloads when a new week begins', async () => {
  await open();
  expect(ware(0).tm('lb_buy_limit').text).toBe('2/5');
  // The model gives the time in seconds, while the clock counts milliseconds.
  const monday = DI.ModelMgr.ModelAct.getNextRefreshTimeByRefreshParam({ week: 1, hour: 0 })!;
  // Stops five seconds before the reset, to prove that the count doesn't drop early.
  await clock.pass(monday * 1000 - clock.now - 5000, hour);
  expect(ware(0).tm('lb_buy_limit').text).toBe('2/5');
  // Seven seconds more end two seconds after the reset, which leaves the shop time to reload.
  await clock.pass(7000, 500);
  await screensSettled();
  expect(ware(0).tm('lb_buy_limit').text).toBe('0/5');
});
