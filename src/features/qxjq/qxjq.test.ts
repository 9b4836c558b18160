/*
 * Plays through the event in a local game and then checks the countdown function by itself. The
 * first three tests share one game and one open screen and must run in this order, because the
 * points, mails and pass that one of them leaves behind are the starting state of the next. What
 * they expect is read from the widgets on the screen, from the player's mails and from the tips
 * and rewards that the game records.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import type { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';
import { risePoints } from '#ref/shared/qxjq-goods';
import { day, hour } from '#sandbox/core/durations';
import { mailsOf } from '#sandbox/mail/mails';
import { countAction } from '#sandbox/task/actions';
import { clock } from '#test/headless/clock';
import { openFunction, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { type RisePage, timeLeft } from './countdown';

let game: LocalGame;
let com: Component;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['qxjq'] });
  game.payAtOnce();
  // A static import would run before the game is entered. Loaded here, the feature comes after the
  // game and before the screen that it has to provide.
  await import('./index');
  await openFunction(eCARD_FUNCTION_TYPE.qunXiongJueQi);
  com = DI.CtrlMgr.CtrlQXJQ!.mainLayer.ui!.com;
});

/**
 * The level is a text and the progress a number, hence pairs such as ['0', 20].
 */
const level = () => [com.tm('lb_level_imgfont').text, com.tm('ps_score', ProgressBar).value];
const tasks = () => rowsOf(com, 'com_task.list');
const steps = () => rowsOf(com, 'com_reward.list');
const letters = () => mailsOf(game.player).filter(({ title }) => title.startsWith('群雄崛起'));
const goodsIn = (at: number) => letters()[at]?.goods.map(({ refId, number }) => [refId, number]);

async function look(): Promise<void> {
  await DI.ModelMgr.ModelQXJQ.reqRiseOfHeroInfo();
  await screensSettled();
}

it("points from tasks raise the level, and each level's reward is sent by mail", async () => {
  expect([level(), com.tm('imgRed').visible]).toEqual([['0', 0], true]);
  await tap(com.tm('积分奖励'));
  expect(tasks()[0].tm('lb_task').text).toBe('登录游戏(1/1)');
  expect([com.tm('com_task.imgDay').visible, com.tm('com_task.imgWeek').visible]).toEqual([true, false]);

  let load = () => {};
  const loading = new Promise<undefined>(resolve => {
    load = () => resolve(undefined);
  });
  // Only the next call gets this pending promise, and later ones reach the real method. The list
  // thus stays in loading until `load()` is called, after both taps.
  vi.spyOn(DI.ModelMgr.ModelTaskShow, 'CmdTaskListReqMsg').mockReturnValueOnce(loading);
  for (const _ of [1, 2]) await tap(tasks()[0].tm('btn_reward'));
  load();
  await screensSettled();
  expect(game.tips, 'a second tap while the list loads again').toEqual([]);
  expect([level(), com.tm('com_task.imgDay').visible, com.tm('imgRed').visible]).toEqual([
    ['0', 20],
    false,
    false,
  ]);

  // With the 20 points from the login task this makes 335. The first two levels cost 155 + 160 =
  // 315, which leaves 20 at level 2.
  game.gain({ refId: risePoints, number: 155 + 160 });
  await look();
  expect(level()).toEqual(['2', 20]);
  expect(goodsIn(0)).toEqual([
    [Currency.gold, 110_000],
    [Item.commonVoucher, 2],
  ]);
});

it('buying the pass also pays the premium rewards of past levels', async () => {
  await tap(com.tm('等级奖励'));
  expect(steps()[0].tmc('cState').selectedPage).toBe('1');
  await tap(com.tm('btnBuy'));
  const panel = DI.CtrlMgr.CtrlQXJQ!.buyPanel;
  expect(panel.ui!.com.tm('btn_buy').text).toBe('98元');
  // Emptied so that the length checked below counts just what the purchase shows.
  game.rewards.length = 0;
  await tap(panel.ui!.com.tm('btn_buy'));
  expect([panel.isLoad, com.tmc('王爵').selectedPage, steps()[0].tmc('cState').selectedPage]).toEqual([
    false,
    '1',
    '3',
  ]);
  expect(game.rewards).toHaveLength(1);
  // The rewards of both levels reached so far arrive summed in one mail, 230 diamonds in all.
  expect(goodsIn(1)).toContainEqual([Currency.diamonds, 110 + 120]);
});

it('a new season starts at level 0, without counting unclaimed points of the last one', async () => {
  game.change(player => countAction(player, 'CmdMonsterLevelUpReqMsg', 5));
  game.gain({ refId: risePoints, number: 155 });
  await look();
  // Kept before the clock moves, since a later `look` may replace `cmdData`.
  const { endTime } = DI.ModelMgr.ModelQXJQ.cmdData!;
  const paid = letters().length;
  clock.now = Number(endTime) - day / 2;
  await look();
  const before = level();
  // From half a day before the end to half a day after it.
  clock.now += day;
  await look();
  // Five level-ups of heroes have earned 20 points.
  expect(before).toEqual(['3', 30]);
  expect([level(), com.tmc('王爵').selectedPage, letters().length]).toEqual([['0', 0], '0', paid]);
});

const start = Date.UTC(2027, 0, 3, 16);
const season = { start, end: start + 28 * day };

// Days and weeks count from the start of the season. One hour before day 8 ends, the second week,
// which ends at day 14, has 6 days and 1 hour left.
it.each<[page: RisePage, now: number, left: number]>([
  ['每日任务', start + day - 30_000, 30_000],
  ['每周任务', start + hour, 6 * day + 23 * hour],
  ['每周任务', start + 7 * day - 30_000, 30_000],
  ['每周任务', start + 8 * day - hour, 6 * day + hour],
  ['最终任务', start + 27 * day, day],
])('%s at %i change in %i milliseconds', (page, now, left) => {
  expect(timeLeft(page, season, now)).toBe(left);
});
