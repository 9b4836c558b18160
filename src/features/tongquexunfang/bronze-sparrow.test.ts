/*
 * Plays the whole event headlessly against a local game: draws, puzzle, packs, tasks, shop and
 * end. `open` loads the main window on a given page and returns that page's component, and the
 * tests then tap controls and compare texts with the player's goods. Before each test the clock
 * moves on and a new event starts, so counts per event or day begin afresh. Diamonds and the
 * beauty are not taken away, so what a test leaves of them stays for the next.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import type { Goods } from '#app/ref/row-shapes';
import type { ProxyClass } from '#framework/ui/ui-base-proxy';
import { UIProxyMgr } from '#framework/ui/ui-proxy-mgr';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { day } from '#sandbox/core/durations';
import { updateDisplay } from '#sandbox/events/displays';
import { eventTable, openActivity } from '#sandbox/events/running-activities';
import { runOfType } from '#sandbox/events/runs';
import { mailsOf } from '#sandbox/mail/mails';
import { Lots } from '#sandbox/tongquexunfang/lots';
import { clock } from '#test/headless/clock';
import { openFunction, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { holdAnswer } from '#test/net/hold-answer';
import { LocalGame } from '#test/net/local-game';
import type { CtrlTongQueXunFang } from './index';
import { eTongQueXunFangActivityType as Hall } from './pages';
import { TongQueXunFangTongQueTaiPreview } from './prizes';
import { TongQueXunFangRecord } from './records';
import { TongQueXunFangShop } from './shop';

const { diamonds } = Currency;
const [token, coin, jade, dancer] = [202660, 202661, 202662, 1_600_005];

let game: LocalGame;
let ctrl: CtrlTongQueXunFang;
const showDrawn = vi.fn();

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['tongquexunfang', 'summon', 'sage', 'shop', 'wife', 'people'] });
  await import('./index');
  await import('#features/Sage/index');
  await import('#features/wife/index');
  ctrl = DI.CtrlMgr.CtrlTongQueXunFang!;
  // Replaces the display of drawn prizes, so that no window opens over the page during the draws.
  vi.spyOn(DI.ModelMgr.ModelSummon, 'showDrawn').mockImplementation(showDrawn);
  game.payAtOnce();
});

/** Each test begins with a new event and without its goods. */
beforeEach(() => {
  // Far enough to be past the previous test's event, even after the last test has moved the clock
  // by 8 days.
  clock.now += 30 * day;
  game.change(player => {
    openActivity(player.world, 'tongQue');
    updateDisplay(player, 'tongquexunfang');
    // Pays away whatever is left, so that the tests can expect exact counts from 0.
    for (const refId of [token, coin, jade]) player.pay({ refId, number: player.count(refId) });
  });
  showDrawn.mockReset();
});

async function open(parameter: Hall): Promise<Component> {
  await openFunction(eCARD_FUNCTION_TYPE.tongquexunfang, parameter);
  // The main window adds its tab after its data has loaded, so the tab may not exist yet when
  // `openFunction` returns.
  await clock.until(() => ctrl.tongQueXunFangMain.getRunningTab()?.ui?.isEnter);
  await screensSettled();
  return page();
}

/**
 * Looks up the running tab at each call, because `btn_go` replaces it.
 */
const page = () => ctrl.tongQueXunFangMain.getRunningTab()!.ui!.com as Component;
const gain = (...goods: Goods[]) => game.gain(goods);
const panel = (type: ProxyClass) => UIProxyMgr.instance.getUIProxy(type)!;

it("shows the beauty's details and leads to the draws", async () => {
  const gallery = await open(Hall.LuanFengGe);
  expect(gallery.tm('lb_name').text).toBe('赵飞燕');
  await tap(gallery.tm('btn_desc'));
  expect(DI.CtrlMgr.CtrlWife!.WifeInfoMain.initParams).toMatchObject({
    ref: { refId: dancer },
    isBook: true,
  });
  DI.CtrlMgr.CtrlWife!.WifeInfoMain.unload();
  await screensSettled();
  await clock.pass(50);
  await tap(gallery.tm('btn_go'));
  expect(page().find('btn_ten')).toBeDefined();
  const keys = rowsOf(ctrl.tongQueXunFangMain.ui!.com).map(key => key.tmc('selected').selectedIndex);
  // The second of the five keys, 铜雀台, is selected, so the main window followed the event from the
  // button.
  expect(keys).toEqual([0, 1, 0, 0, 0]);
});

it('draws at most a hundred times a day and lists rare prizes in the public records', async () => {
  // A draw costs 1 token. Ten taps use 100 of the 109, and the eleventh fails because 9 are less
  // than 10.
  gain({ refId: token, number: 109 });
  const tower = await open(Hall.TongQueTai);
  for (let times = 0; times < 11; times++) await tap(tower.tm('btn_ten'));
  expect(game.tips).toEqual(['道具不足']);
  expect([tower.tm('lb_count_tip').text, game.player.count(token)]).toEqual(['【每日次数：100/100】', 9]);
  // Each of the 100 draws also gave 10 coins.
  expect(game.player.count(coin)).toBe(1000);
  // There are tokens enough for one more draw, so it's the daily limit that refuses this one.
  await tap(tower.tm('btn_one'));
  expect(game.player.count(token)).toBe(9);

  await tap(tower.tm('btn_preview'));
  const cells = rowsOf(panel(TongQueXunFangTongQueTaiPreview).ui!.com);
  const drawn = cells.map(cell => Number(cell.tm('lb_count').text.replace('已得', '')));
  // The counts in the preview must add up to the 100 draws made.
  expect(drawn.reduce((sum, count) => sum + count)).toBe(100);
  // The first five cells are the rare prizes, the ones that are put in the public records.
  const rare = drawn.slice(0, 5).reduce((sum, count) => sum + count);
  panel(TongQueXunFangTongQueTaiPreview).unload();
  await screensSettled();
  await tap(tower.tm('btn_record'));
  const records = panel(TongQueXunFangRecord).ui!.com.tm('list', List).getItemDatas<{ playerName: string }>();
  const own = records.filter(({ playerName }) => playerName === game.player.role.nickname);
  // The player has one record for each rare prize, and the list also holds records of others.
  expect([own.length, records.length > rare]).toEqual([rare, true]);
});

// Draws straight from the lots, without the window, to get enough draws for statistics.
it('prizes are drawn as often as their weights say', () => {
  const count = 20_000;
  game.change(player => {
    const activityId = runOfType(player.world, 'tongQue')!.id;
    const [lots, at] = eventTable(player, { activityId, jsonName: 'tongQueDrawRef' }, Lots);
    lots.draw(at, count);
    const sum = lots.rows.reduce((total, { weight }) => total + weight, 0);
    for (const { refId, weight } of lots.rows) {
      const expected = (count * weight) / sum;
      const found = lots.drawn(at)[refId];
      // The standard deviation of such a count is at most the root of its expected value, so five
      // of them make a chance failure very rare. With 400 expected, the count may differ by less
      // than 100.
      expect(Math.abs(found - expected), `lot ${refId}`).toBeLessThan(5 * Math.sqrt(expected));
    }
  });
});

it('the puzzle restarts when it is complete, or earlier for diamonds', async () => {
  gain({ refId: jade, number: 19 }, { refId: diamonds, number: 100 });
  const puzzle = await open(Hall.Gril_Puzzle);
  const tile = (number: number) => puzzle.tm(`btn_puzzle${number}`);
  // A tile's `select` index is 0 while it is covered, so the filter keeps the numbers of turned
  // tiles.
  const turned = () => [1, 2, 3, 4, 5, 6, 7, 8, 9].filter(at => tile(at).tmc('select').selectedIndex);
  // Nothing is turned yet, so this reset is refused with the first of the tips checked below and
  // costs nothing.
  await tap(puzzle.tm('btn_refresh'));
  await tap(tile(4));
  // One tile costs 2 jade: 19 - 2 = 17.
  expect([turned(), game.player.count(jade)]).toEqual([[4], 17]);
  // Diamonds may be left from before, so the test compares the difference and not the count.
  const money = game.player.count(diamonds);
  await tap(puzzle.tm('btn_refresh'));
  expect([turned(), money - game.player.count(diamonds)]).toEqual([[], 50]);
  expect(puzzle.tm('lb_reset_tip').text).toBe('今日剩余重置次数:2');

  // All nine tiles cost 9 * 2 = 18 jade, and 17 are left. The one gained next is just enough.
  await tap(puzzle.tm('btn_one_key'));
  expect(game.tips).toEqual(['当前已是刷新状态', '翡翠不足']);
  gain({ refId: jade, number: 1 });
  await tap(puzzle.tm('btn_one_key'));
  const prizes = game.rewards.at(-1)!;
  expect([turned().length, prizes.length]).toEqual([9, 9]);
  // The full puzzle stays visible for a moment before it is covered again. This restart is free:
  // the resets left are still 2.
  await clock.pass(2000);
  await screensSettled();
  expect([turned(), puzzle.tm('lb_reset_tip').text]).toEqual([[], '今日剩余重置次数:2']);
});

it('a tile that is tapped while all are turning is turned once', async () => {
  gain({ refId: jade, number: 20 });
  const puzzle = await open(Hall.Gril_Puzzle);
  // Holds back the server's answer, so that the second tap comes while the nine tiles are still
  // being turned.
  const answer = holdAnswer('CmdTongQuePuzzleOpenGridReqMsg');
  for (const key of ['btn_one_key', 'btn_puzzle4']) await tap(puzzle.tm(key));
  await answer();
  // 20 - 18 = 2 jade are left and no tip appeared, so the second tap neither paid nor failed.
  expect([game.tips, game.player.count(jade)]).toEqual([[], 2]);
});

it('sells packs and items, and rewards daily tasks', async () => {
  const packs = await open(Hall.YuShuTai);
  await tap(rowsOf(packs)[0].tm('btn_buy'));
  await tap(rowsOf(packs)[0].tm('btn_buy'));
  // Two packs bring 4 tokens, and one more can be bought.
  expect([rowsOf(packs)[0].tm('lb_count').text, game.player.count(token)]).toEqual(['1', 4]);

  const tasks = await open(Hall.Daily_Tasks);
  // Fetched anew each time, because the first row shows another state after the claim.
  const first = () => rowsOf(tasks)[0];
  expect([first().tm('lb_num').text, first().tmc('finish').selectedIndex]).toEqual(['(1/1)', 1]);
  await tap(first().tm('btn_receive'));
  // The claim adds 1 token, and the first row is now a task under way (0) instead of one waiting
  // for its claim (1).
  expect([game.player.count(token), first().tmc('finish').selectedIndex]).toEqual([5, 0]);

  gain({ refId: coin, number: 2600 });
  await tap((await open(Hall.TongQueTai)).tm('btn_shop'));
  const shop = panel(TongQueXunFangShop).ui!.com;
  await tap(rowsOf(shop)[0].tm('lb_need_money'));
  await tap(DI.CtrlMgr.CtrlSage!.SageShopPurchase.ui!.com.tm('btn_sure'));
  await clock.pass(300);
  await screensSettled();
  expect([game.player.count(dancer), shop.tm('lb_num').text]).toEqual([1, '0']);
  expect(rowsOf(shop).at(-1)!.tmc('售完').selectedIndex).toBe(1);
  await tap(rowsOf(shop).at(-1)!.tm('lb_need_money'));
  // A sold out row can still be tapped, but brings just this tip.
  expect(game.tips).toEqual(['兑换数量到达上限']);
});

it('closes when the event ends, and sends unclaimed daily rewards by mail', async () => {
  await open(Hall.LuanFengGe);
  clock.now += day;
  // Asking for the info on the next day is enough to have yesterday's unclaimed rewards sent.
  await DI.ModelMgr.ModelTongQueXunFang.cmdTongQueInfoReq();
  expect(mailsOf(game.player).map(({ title }) => title)).toContain('铜雀寻芳每日任务：未领奖励');
  clock.now += 7 * day;
  expect(await DI.ModelMgr.ModelTongQueXunFang.cmdTongQueInfoReq()).toBeUndefined();
  // Gives the main window's timer, which runs once a second, time to notice the end.
  await clock.pass(1000);
  await screensSettled();
  expect([ctrl.tongQueXunFangMain.isLoad, game.tips.at(-1)]).toEqual([false, '活动已结束']);
  // Loading it again must fail too: without event info the window unloads itself on entry.
  ctrl.tongQueXunFangMain.load();
  await screensSettled();
  expect(ctrl.tongQueXunFangMain.isLoad).toBe(false);
});
