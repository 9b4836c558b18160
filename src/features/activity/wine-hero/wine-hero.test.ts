/*
 * Plays the wine hero event against a local game: opening, daily tasks, rewards for spirit and
 * payments, the change of day and the restart after a week. The tests share one game and one clock
 * and run in order, so spirit, claims and payments carry over from one to the next. Running a
 * later test alone would change its starting point.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import type { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';
import { day } from '#sandbox/core/durations';
import { openEvent } from '#sandbox/events/running-activities';
import { mailsOf } from '#sandbox/mail/mails';
import { payOrder, placeOrder } from '#sandbox/recharge/orders';
import { countAction } from '#sandbox/task/actions';
import { clock } from '#test/headless/clock';
import { openFunction, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { getNumberMaxHQ } from './tiers';

/**
 * The `refId` under which spirit is held as goods.
 */
const spirit = 1_500_060;

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['activity/wine-hero'] });
  await import('..');
  game.change(({ world }) => openEvent(world, 'WineHero', 30));
});

const activities = () => DI.CtrlMgr.CtrlActivity!;

async function open(): Promise<Component> {
  await openFunction(eCARD_FUNCTION_TYPE.WineHero);
  return activities().activityWineHero.ui!.com;
}

/**
 * `name` becomes part of the screen's key: 'Level' leads to `activityWineHeroLevelReward`.
 */
async function openTiers(button: string, name: 'Total' | 'Level'): Promise<Component> {
  await tap(activities().activityWineHero.ui!.com.tm(button));
  return activities()[`activityWineHero${name}Reward`].ui!.com;
}

it('begins on the eighth day of a server', async () => {
  // Only the next read of the day gives 7, so the later tests see the real day again.
  vi.spyOn(DI.ModelMgr.ModelTime, 'openServerDay', 'get').mockReturnValueOnce(7);
  await openFunction(eCARD_FUNCTION_TYPE.WineHero);
  expect([activities().activityWineHero.isLoad, game.tips]).toEqual([false, ['活动未开启']]);
});

it('does not open when the server does not answer', async () => {
  vi.spyOn(DI.Net, 'send').mockResolvedValueOnce(undefined);
  await openFunction(eCARD_FUNCTION_TYPE.WineHero);
  expect(activities().activityWineHero.isLoad).toBe(false);
});

it('tasks of the day give spirit, and spirit gives rewards', async () => {
  // Seven actions are more than the task needs. Its row still shows 5/5, since the count is
  // capped.
  game.change(player => countAction(player, 'CmdMonsterLevelUpReqMsg', 7));
  const main = await open();
  const [come, , , train] = rowsOf(main);
  expect([come, train].map(row => [row.tm('count').text, row.tmc('type').selectedPage])).toEqual([
    ['(1/1)', '1'],
    ['(5/5)', '1'],
  ]);
  await tap(come.tm('btn_get'));
  expect(game.rewards.at(-1)).toEqual([expect.objectContaining({ refId: spirit, number: 5 })]);
  // Five spirit are held, and the bar ends at 30, the first reward's requirement.
  expect([
    main.tm('text_total').text,
    main.tm('proLoad', ProgressBar).max,
    come.tmc('type').selectedPage,
  ]).toEqual(['5', 30, '2']);

  // Makes 35 spirit: enough for the reward at 30, too little for the one at 60.
  game.gain({ refId: spirit, number: 30 });
  activities().activityWineHero.refreshMain();
  await screensSettled();
  expect(main.tm('btn_hero').tmc('红点').selectedPage).toBe('有');
  const window = await openTiers('btn_hero', 'Level');
  const [first, second] = rowsOf(window);
  expect([first.tm('btn_get').enabled, second.tm('btn_get').enabled]).toEqual([true, false]);
  await tap(first.tm('btn_get'));
  // Claimed rewards move to the end of the list, so the reward for 60 is now first. It can't be
  // claimed yet, which is why the badge goes out.
  expect(rowsOf(window)[0].tm('text_condition').text).toBe('豪气值达到60可领取');
  expect(main.tm('btn_hero').tmc('红点').selectedPage).toBe('无');
});

it('rewards payments during the event, and updates the open window', async () => {
  const main = await open();
  const window = await openTiers('btn_reward', 'Total');
  expect(rowsOf(window)[0].tm('btn_get').enabled).toBe(false);
  // The reward window stays open during the payment, so its row must change without being opened
  // again.
  game.change(player => payOrder(player, placeOrder(player, { goodsId: 1001, linkId: '', extend: {} })));
  await screensSettled();
  expect(main.tm('text_task').text).toBe('累计充值6元可领取(6/6)');
  await tap(rowsOf(window)[0].tm('btn_get'));
  expect(rowsOf(window)[0].tm('text_condition').text).toBe('累计充值30元可领取');
});

// The next reward must need more than the player has, so exactly 30 leads to 60. Past the last
// reward, at 360, the bar ends at 60 spirit a day for 7 days, which is 420.
it.each([
  [0, 30],
  [30, 60],
  [359, 360],
  [360, 420],
])('with %i spirit the bar ends at %i', (points, max) => {
  expect(getNumberMaxHQ(points)).toBe(max);
});

it("counts yesterday's tasks, even if their rewards were not claimed", async () => {
  game.change(player => countAction(player, 'CmdMonsterLevelUpReqMsg', 5));
  await open();
  const before = game.player.count(spirit);
  clock.now += day;
  // Two requests go out without waiting for each other. A gain of 5 rather than 10 shows that
  // yesterday's task is counted once.
  for (let request = 0; request < 2; request++) activities().activityWineHero.refreshMain();
  await screensSettled();
  expect(game.player.count(spirit)).toBe(before + 5);
});

it('restarts after a week, and mails unclaimed rewards', async () => {
  // Takes the spirit past 60, whose reward is still unclaimed. The reward for 30 was claimed in an
  // earlier test, so it must not be mailed.
  game.gain({ refId: spirit, number: 60 });
  clock.now += 7 * day;
  const main = await open();
  // The new round starts with no spirit and no payments, so the first payment reward, claimed last
  // round, is on offer again.
  expect([main.tm('text_total').text, main.tm('text_task').text]).toEqual(['0', '累计充值6元可领取(0/6)']);
  const letters = mailsOf(game.player).filter(({ title }) => title.startsWith('煮酒论英雄'));
  // Comparing the whole list also checks that exactly one letter was sent.
  expect(letters.map(({ goods }) => goods[0])).toEqual([{ refId: Currency.diamonds, number: 100 }]);
});
