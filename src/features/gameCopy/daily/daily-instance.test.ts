/*
 * Plays through the daily copies in a local game: unlocking, single sweeps, sweeps of one copy or
 * all, and the price helpers. The tests share one player and run in order, since the later ones
 * sweep stages that the first one wins. Before each test the clock moves on by a day and the
 * diamonds return to 1000, which is the basis of the expected balances.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { TimeUtil } from '#app/utils/time-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { day } from '#sandbox/core/durations';
import { clock } from '#test/headless/clock';
import { agree, isOpen, openScreen, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { trainHeroes } from '#test/net/strengthen';
import type { CtrlGameCopy } from '../index';
import { priceOfAll, priceRow, sweepPriceType } from '../trial-prices';

const { diamonds, gold } = Currency;

let game: LocalGame;
let copies: CtrlGameCopy;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['game-copy/daily'] });
  // The import of the controller at the top is type-only and loads nothing, so the module is
  // loaded here, before its controller is requested.
  await import('../index');
  copies = (await DI.CtrlMgr.getCtrlGameCopy())!;
  game.change(player => {
    Object.assign(player.role, { level: 26, vipLevel: 4 });
    trainHeroes(player, { level: 80, star: 8, caste: 6 });
  });
});

beforeEach(() => {
  // A new day resets the sweeps.
  clock.now += day;
  game.change(player => void (player.role.diamond = 1000));
});

const open = (name?: string) => openScreen(copies.GameCopyDailyInstance, name);

/** Scrolls to a stage and returns its row. */
function stageRow(com: Component, at: number): Component {
  const list = com.tm('list_instance', List);
  // A virtual list has components only for rows near the view. The stage is scrolled into view
  // first, and its item index is then converted to a child index.
  list.scrollToView(at);
  return list.getChildAt(list.itemIndexToChildIndex(at)) as Component;
}

/**
 * Translates the page of the row's button into its meaning: 0 is locked, 1 is challenge, 2 is
 * sweep.
 */
const keyOf = (row: Component) => ['未开启', '挑战', '扫荡'][row.tmc('按钮').selectedIndex];

/** Starts the battle of a stage, and reports its end as the battle screen would. */
async function win(row: Component): Promise<void> {
  await tap(row.tm('btn_challenge'));
  // The tap has just started a battle, so the last entry is the one to finish. Its ids must go
  // back with the victory.
  const { stageRefId, battleId } = game.battles.at(-1)!.report;
  await DI.ModelMgr.Modelbattle.cmdBattleEndReqMsg(stageRefId, true, undefined, battleId);
  await screensSettled();
}

it('the hall opens the copies, whose stages unlock one after the other', async () => {
  expect(copies.onclickGameCopyMain()).toBe(true);
  await screensSettled();
  // A second call returns false because the hall is already open.
  expect(copies.onclickGameCopyMain()).toBe(false);
  const scrolls = rowsOf(copies.gameCopyMain.ui!.com, 'list_mid');
  expect(scrolls.map(scroll => scroll.tmc('锁').selectedPage)).toEqual(['否', '是', '是', '是']);
  await tap(scrolls[1].tm('lb_name'));
  expect(game.tips).toHaveLength(1);
  await tap(scrolls[0].tm('lb_name'));

  const { com } = copies.GameCopyDailyInstance.ui!;
  // Stages that can't be fought yet also show the challenge key; tapping the second one only gives
  // a tip naming the stage to clear first.
  expect([0, 1, 2].map(at => keyOf(stageRow(com, at)))).toEqual(['挑战', '挑战', '挑战']);
  await tap(stageRow(com, 1).tm('btn_challenge'));
  expect(game.tips.at(-1)).toBe('通关普通1开启');
  await win(stageRow(com, 0));
  await win(stageRow(com, 1));
  expect([0, 1, 2].map(at => keyOf(stageRow(com, at)))).toEqual(['扫荡', '扫荡', '挑战']);
  await tap(stageRow(com, 3).tm('btn_challenge'));
  // Tapping the fourth stage starts nothing, so the count stays at the two battles won above.
  expect(game.battles).toHaveLength(2);
});

it('two sweeps a day are free, others cost diamonds that the player must have', async () => {
  const com = await open();
  const sweep = () => tap(stageRow(com, 0).tm('btn_mop_up'));
  // The 5 is made up of 2 free sweeps and 3 that can be bought.
  expect(com.tm('lb_time').text).toBe('5');
  await sweep();
  await sweep();
  expect([isOpen('ProxyTip'), com.tm('lb_time').text]).toEqual([false, '3']);
  await sweep();
  expect(await agree()).toBe('是否花费40元宝数量购买一次扫荡次数');
  expect([game.rewards.length, com.tm('lb_time').text]).toEqual([3, '2']);
  // The third sweep is the first paid one: 1000 - 40 = 960.
  expect(game.player.count(diamonds)).toBe(960);

  // With 10 diamonds the next sweep can't be paid for, so agreeing gives a tip and neither rewards
  // nor diamonds change.
  game.change(player => void (player.role.diamond = 10));
  await sweep();
  await agree();
  expect(game.tips).toEqual(['元宝数量不足，请前往充值']);
  expect([game.rewards.length, game.player.count(diamonds)]).toEqual([3, 10]);
});

it('one button spends all sweeps of a copy, each at its own price', async () => {
  const com = await open();
  await tap(com.tm('btn_one_mop_up'));
  // The three purchases cost 40, 60 and 80, together 180, which leaves 820 of the 1000 diamonds.
  expect(await agree()).toContain(`[/img]${40 + 60 + 80}[/color]`);
  expect([com.tm('btn_one_mop_up').visible, game.player.count(diamonds)]).toEqual([false, 820]);
  const [{ refId, number }] = game.rewards.at(-1)!;
  // Two free and three bought sweeps yield the stage's gold five times.
  expect([refId, number]).toEqual([gold, 5 * 140_000]);
  // Sweeps are reset at midnight, even while the screen stays open.
  clock.now = TimeUtil.getNowDayZero(clock.now) + day - 1000;
  // The clock stands 1000 before midnight, so passing 4000 crosses it.
  await clock.pass(4000);
  await screensSettled();
  expect([com.tm('btn_one_mop_up').visible, com.tm('lb_time').text]).toEqual([true, '5']);
});

it('one button sweeps all copies, with free sweeps only or with paid ones, too', async () => {
  const com = await open('经验副本');
  expect(com.tm('sp_title').icon).toContain('经验副本');
  await tap(com.tm('btn_one_mop_up'));
  // No stage of this copy has been cleared, so there is nothing to sweep although the day is new.
  expect(game.tips).toEqual(['没有副本可以扫荡']);
  await tap(com.tm('com_mop_up_all.btn_mop_up_all'));
  expect(await agree()).toContain('2次免费扫荡');
  expect(game.player.count(diamonds)).toBe(1000);
  await tap(com.tm('com_mop_up_all.tg'));
  await tap(com.tm('com_mop_up_all.btn_mop_up_all'));
  // The free sweeps were spent in the first round, so with the toggle on only the 3 paid ones
  // remain, for 180 diamonds.
  expect(await agree()).toContain('3次元宝扫荡');
  expect(game.player.count(diamonds)).toBe(820);
});

it('a sweep of all copies that is confirmed only after midnight is offered again, at its new price', async () => {
  const com = await open();
  await tap(com.tm('com_mop_up_all.tg'));
  await tap(com.tm('com_mop_up_all.btn_mop_up_all'));
  const owned = game.player.count(diamonds);
  clock.now += day;
  await agree();
  await screensSettled();
  // The old offer is not charged: the balance is unchanged and a new question is open.
  expect([game.player.count(diamonds), isOpen('ProxyTip')]).toEqual([owned, true]);
});

it('prices rise with each purchase, and stay at the last one', () => {
  const prices = [10, 20, 30].map((number, at) => ({
    refId: at,
    type: 6,
    time: at + 1,
    cost: [{ refId: diamonds, number }],
  }));
  // The argument is the number of the purchase. 0 falls back to the first row, and 9 to the last.
  expect([0, 1, 2, 3, 9].map(time => priceRow(prices, time)?.cost[0].number)).toEqual([10, 10, 20, 30, 30]);
  // After 1 purchase, 3 more are numbers 2, 3 and 4, which cost 20 + 30 + 30 = 80.
  expect([priceOfAll(prices, 1, 3), priceOfAll(prices, 0, 0)]).toEqual([80, 0]);
  expect([3, 17, 25, 67, 26].map(sweepPriceType)).toEqual([6, 8, 23, 39, 26]);
});
