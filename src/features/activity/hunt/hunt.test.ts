/*
 * Plays the treasure hunt through its real screens against a local game: draws with maps and keys,
 * packs, shop, records, odds, the day change and the end of the event. One game and one controller
 * serve the whole suite, and a hook before each test opens the event and tops up diamonds and
 * maps. The tests tap parts by their design names and move a simulated clock, so animations and
 * day changes need no real waiting.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { CmdActivityTypeEnum, TreasureType } from '#app/generated/enums';
import type { CmdActivityTreasureStartRspMsg } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { hour } from '#sandbox/core/durations';
import { rows } from '#sandbox/core/tables';
import { openActivity } from '#sandbox/events/running-activities';
import { clock } from '#test/headless/clock';
import { openFunction } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlQianKunPocket } from './ctrl-hunt';
import { isOfKind, oddsOf } from './kinds';

/**
 * The map and the key pay for draws; the coin is what draws give and the shop takes.
 */
const [map, key, coin] = [201550, 280012, 280013];
const { LuckyTreasure: maps, AdvancedTreasure: keys } = TreasureType;

let game: LocalGame;
let ctrl: CtrlQianKunPocket;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['activity/hunt'] });
  // The controller is read from DI after this import. The Sage module supplies the purchase window
  // that the shop tests use.
  await import('./ctrl-hunt');
  await import('#features/Sage/index');
  ctrl = DI.CtrlMgr.CtrlQianKunPocket!;
  game.payAtOnce();
});

// Diamonds are set to a fixed amount, but maps are added to what the player already has, so tests
// compare counts with values read beforehand.
beforeEach(() =>
  game.change(player => {
    openActivity(player.world, 'universeTreasure');
    player.role.diamond = 100_000;
    player.gain({ refId: map, number: 100 });
  }),
);

async function openHunt(kind?: TreasureType): Promise<Component> {
  await openFunction(eCARD_FUNCTION_TYPE.qianKunPocket, kind);
  return ctrl.qianKunPocket.ui!.com;
}

/** Waits until the prizes are shown, and closes them. */
async function seeFinds(): Promise<void> {
  await clock.until(() => ctrl.qianKunPocketRewardGet.ui?.isEnter, 50);
  ctrl.qianKunPocketRewardGet.unload();
  await screensSettled();
}

/**
 * Position of the selected field counted from 0, or -1 if none is selected. The part item1 gives
 * 0, the same counting as the index in the server's answer.
 */
const litField = (board: Component) =>
  Array.from({ length: 8 }, (_field, at) => board.tm(`item${at + 1}`).tmc('选中').selectedPage).indexOf('是');

it('lights the field of the prize, and refuses other taps during the draw', async () => {
  const board = await openHunt();
  const start = vi.spyOn(DI.ModelMgr.ModelQianKun, 'start');
  const before = game.player.count(map);
  await tap(board.tm('btn_oneLuck'));
  for (const name of ['btn_oneLuck', 'btn_tenLuck', 'btn_yuanbao', 'btn_more', 'btn_back']) {
    await tap(board.tm(name));
  }
  // The first tap starts the draw. Each of the five taps after it gives one message, and none of
  // them closes the board or spends a second map.
  expect(game.tips).toEqual(Array(5).fill('抽奖中'));
  expect([ctrl.qianKunPocket.isLoad, game.player.count(map)]).toEqual([true, before - 1]);
  const { index, reward } = (await start.mock.results[0].value) as CmdActivityTreasureStartRspMsg;
  let lit = -1;
  await clock.until(() => {
    // Remembers the field lit just before the prizes open, because the board sets the light back
    // to idle once it has loaded them.
    if (!ctrl.qianKunPocketRewardGet.isLoad) lit = litField(board);
    return ctrl.qianKunPocketRewardGet.isLoad;
  }, 50);
  expect(lit).toBe(index);
  await screensSettled();
  expect(ctrl.qianKunPocketRewardGet.initParams).toEqual({ tlCmdGoods: reward.tlCmdGoods, lastCount: 1 });
  await seeFinds();
  start.mockRestore();
});

it('ends a draw at once when it fails or names an unknown field', async () => {
  const board = await openHunt();
  // An undefined answer stands for a failed request. The board must release its busy state then,
  // or the next tap on the same button would be refused.
  const start = vi.spyOn(DI.ModelMgr.ModelQianKun, 'start').mockResolvedValueOnce(undefined);
  await tap(board.tm('btn_oneLuck'));
  expect(ctrl.qianKunPocketRewardGet.isLoad).toBe(false);
  const info = await DI.ModelMgr.ModelQianKun.requestInfo(maps);
  const reward = { tlCmdGoods: [{ refId: Currency.diamonds, number: 1 }] };
  // The board has fields 0 to 7, so index 8 has none. The board skips the animation and opens the
  // prizes directly.
  start.mockResolvedValueOnce({ info, reward, index: 8, times: 1 } as CmdActivityTreasureStartRspMsg);
  await tap(board.tm('btn_oneLuck'));
  expect(ctrl.qianKunPocketRewardGet.isLoad).toBe(true);
  await seeFinds();
  start.mockRestore();
  await tap(board.tm('btn_back'));
  // Closing without a message shows that no draw still counts as running.
  expect([game.tips, ctrl.qianKunPocket.isLoad]).toEqual([[], false]);
});

it('draws fifty times, repeats that, and stops at the daily limit', async () => {
  const board = await openHunt();
  await tap(board.tm('btn_jumpAnim'));
  expect([board.tm('btn_tenLuck').text, board.tm('text_ten').text]).toEqual(['抽五十次', 'x50']);
  // With the 100 maps from the hook the player owns at least 400, and four rounds of fifty need
  // 200. A lack of maps therefore can't be what stops the last round.
  game.gain({ refId: map, number: 300 });
  const coins = game.player.count(coin);
  await tap(board.tm('btn_tenLuck'));
  const finds = ctrl.qianKunPocketRewardGet.ui!.com;
  expect([finds.tm('list', List).numItems, finds.tm('btn_again').text]).toEqual([50, '再来50次']);
  await tap(finds.tm('btn_again'));
  await seeFinds();
  // Two rounds of fifty at one coin a draw.
  expect(game.player.count(coin)).toBe(coins + 100);
  await tap(board.tm('btn_tenLuck'));
  await seeFinds();
  await tap(board.tm('btn_tenLuck'));
  // The first round, its repeat and one more went through; the fourth is answered with the message
  // about the daily limit.
  expect(game.tips).toEqual(['今日探宝次数不足']);
});

it('gives one free draw a day, and asks before diamonds replace missing keys', async () => {
  const board = await openHunt(keys);
  game.gain({ refId: key, number: 7 });
  const owned = () => [game.player.count(key), game.player.role.diamond];
  expect(board.tm('text_one').text).toBe('免费');
  await tap(board.tm('btn_oneLuck'));
  await seeFinds();
  // The free draw leaves the seven keys untouched, and the label goes back to the normal price.
  expect([board.tm('text_one').text, owned()[0]]).toEqual(['x1', 7]);

  const question = ctrl.qianKunPocketCostTips;
  await tap(board.tm('btn_tenLuck'));
  // Ten draws need ten keys. Seven are owned, so three are missing, and at 100 diamonds each they
  // cost 300.
  expect(question.initParams).toMatchObject({ itemRefId: key, count: 3, price: 300 });
  await tap(question.ui!.com.tm('tg'));
  await tap(question.ui!.com.tm('btn_cancel'));
  // Cancelling drops the tick that hides the question in future, and it spends no keys.
  expect([question.isNoShow, owned()[0]]).toEqual([false, 7]);

  await tap(board.tm('btn_tenLuck'));
  await tap(question.ui!.com.tm('tg'));
  await tap(question.ui!.com.tm('btn_true'));
  await seeFinds();
  // The seven keys are used up first; diamonds pay for the other three.
  expect(owned()[0]).toBe(0);
  const asked = vi.spyOn(question, 'load');
  await tap(board.tm('btn_tenLuck'));
  await seeFinds();
  // Now all ten keys are missing, yet the draw goes through without the question, since the tick
  // was confirmed.
  expect(asked).not.toHaveBeenCalled();
  await ctrl.exit();
  // The choice lasts until the controller exits.
  expect(question.isNoShow).toBe(false);
});

it('gives the free pack once a day, and sells items for coins', async () => {
  const board = await openHunt();
  const badge = () => board.tm('btn_buyEntrance').tmc('红点').selectedPage;
  expect(badge()).toBe('是');
  await tap(board.tm('btn_buyEntrance'));
  const packs = ctrl.qianKunPocketGift.ui!.com.tm('list', List);
  // Looked up anew on each call, so that it reads whichever pack comes first after the list
  // changes.
  const firstKey = () => (packs.children[0] as Component).tm('btn_buy');
  expect(firstKey().text).toBe('免费');
  await tap(firstKey());
  // Once the free pack is claimed, a paid pack is first in the list and the entrance loses its
  // badge.
  expect([firstKey().text, badge()]).toEqual(['6元', '否']);
  ctrl.qianKunPocketGift.unload();
  await screensSettled();

  game.gain({ refId: coin, number: 1000 });
  const coins = game.player.count(coin);
  await tap(board.tm('btn_shopEntrance'));
  const shop = ctrl.qianKunPocketShop.ui!.com;
  const ware = () => shop.tm('list', List).children[0] as Component;
  // The label 8折 means 80 percent of the full price. The 400 is already the reduced price, as the
  // coins spent below confirm.
  expect([ware().tm('text_money').text, ware().tm('text_discount').text]).toEqual(['400', '8折']);
  await tap(ware().tm('btn_oclick'));
  const window = DI.CtrlMgr.CtrlSage!.SageShopPurchase;
  await clock.until(() => window.ui?.isEnter);
  await tap(window.ui!.com.tm('btn_sure'));
  await clock.pass(400);
  // One of the two allowed purchases is used.
  expect([game.player.count(coin), ware().tm('text_count').text]).toEqual([coins - 400, '1/2']);
});

it('lists past prizes and all possible ones', async () => {
  const board = await openHunt();
  await tap(board.tm('btn_more'));
  const records = ctrl.qianKunPocketRecord.ui!.com;
  expect(records.tm('list', List).numItems).toBeGreaterThan(0);
  ctrl.qianKunPocketRecord.unload();
  await screensSettled();
  await tap(board.tm('btn_reward'));
  const pool = ctrl.qianKunPocketReward.ui!.com;
  // Four prizes in each list make up the eight prizes of this kind.
  expect(['specialList', 'normalList'].map(name => pool.tm(name, List).numItems)).toEqual([4, 4]);
});

it.each([maps, keys] as const)('the odds of kind %i make up a hundred percent', kind => {
  const prizes = rows('universeTreasureRewardRef').rows.filter(prize => isOfKind(prize, kind));
  const odds = prizes.map(prize => oddsOf(prize, rows('universeTreasureSiteRef').rows));
  expect(odds).toHaveLength(8);
  // Odds are in ten-thousandths, so 10,000 is one hundred percent.
  expect(odds.reduce((sum, each) => sum + each, 0)).toBe(10_000);
});

it('restocks the daily items at midnight while the shop is open', async () => {
  game.gain({ refId: coin, number: 1000 });
  await tap((await openHunt()).tm('btn_shopEntrance'));
  const wares = ctrl.qianKunPocketShop.ui!.com.tm('list', List);
  const ware = () => (wares.children as Component[]).find(row => row.tm('text_item').text === '招贤令')!;
  await tap(ware().tm('btn_oclick'));
  const window = DI.CtrlMgr.CtrlSage!.SageShopPurchase;
  await clock.until(() => window.ui?.isEnter);
  await tap(window.ui!.com.tm('btn_max'));
  await tap(window.ui!.com.tm('btn_sure'));
  await clock.pass(400);
  // Cells exist just for the rows in view, so the test scrolls to the item: it is at the end when
  // sold out and back near the start after the restock.
  wares.scrollToView(wares.numItems - 1);
  expect(ware().tm('text_count').text).toBe('5/5');
  // Moves to three seconds past the start of the next day.
  await clock.pass(TimeUtil.getNextDay12(clock.now) - clock.now + 3000, hour);
  await clock.pass(3000);
  wares.scrollToView(0);
  expect(ware().tm('text_count').text).toBe('0/5');
});

it('closes with its other screens when the event ends, even during a draw', async () => {
  const board = await openHunt();
  await tap(board.tm('btn_oneLuck'));
  // Unlike the tabs, the packs can be opened during a draw, so two screens are open when the event
  // ends.
  await tap(board.tm('btn_buyEntrance'));
  // Sets the clock straight to the end of the event. The end time is in seconds and the clock in
  // milliseconds, hence the factor.
  clock.now += DI.ModelMgr.ModelAct.getActEndTime(CmdActivityTypeEnum.universeTreasure) * 1000 - clock.now;
  await clock.pass(1000);
  await screensSettled();
  expect([ctrl.qianKunPocket.isLoad, ctrl.qianKunPocketGift.isLoad]).toEqual([false, false]);
  await openFunction(eCARD_FUNCTION_TYPE.qianKunPocket);
  expect(game.tips).toEqual(['活动未开启']);
});
