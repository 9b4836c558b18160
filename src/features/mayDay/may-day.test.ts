/*
 * Plays the event against a local game, by tapping the real screens and moving a simulated clock.
 * One test follows the login gifts from purchase to claim and to the mail for unclaimed ones; the
 * other follows the lottery from tickets to the draw. The game is shared by both tests, so each
 * starts by moving the clock on and opening the activity afresh.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency, Item } from '#app/enum/goods';
import { RequestHeartBeat } from '#app/generated/requests';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { smithyGoods } from '#ref/shared/equip-goods';
import { charcoal } from '#ref/shared/lord-goods';
import { day } from '#sandbox/core/durations';
import { openActivity } from '#sandbox/events/running-activities';
import { mailsOf } from '#sandbox/mail/mails';
import { clock } from '#test/headless/clock';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { luckyTicket } from './table-names';

const [loginPage, pondPage] = [0, 1];
let game: LocalGame;

beforeAll(async () => {
  // There are no bots here that could win.
  game = await LocalGame.enter({ features: ['may-day', 'festival'] });
  // Loading the module registers `CtrlMayDay`, which `open` relies on.
  await import('./index');
  game.payAtOnce();
});

beforeEach(async () => {
  // Moves 30 days on, so the tests don't share an event period.
  clock.now += 30 * day;
  game.change(({ world }) => openActivity(world, 'labour'));
  await DI.Net.send(new RequestHeartBeat());
});

/**
 * Opens the page at this position. It waits for the tab to be entered and then for the screens to
 * settle again, so that the returned component can be checked.
 */
async function open(place: number): Promise<Component> {
  const { main } = DI.CtrlMgr.CtrlMayDay!;
  main.load(place);
  await screensSettled();
  await clock.until(() => main.getRunningTab()?.ui?.isEnter);
  await screensSettled();
  return main.getRunningTab()!.ui!.com;
}

/**
 * Goes day by day with a heartbeat on each, so that every day counts as a login. A single jump
 * would skip the days between.
 */
async function come(days: number): Promise<void> {
  for (let passed = 0; passed < days; passed++) {
    clock.now += day;
    await DI.Net.send(new RequestHeartBeat());
  }
}

it('paying unlocks the extra gifts of all past login days', async () => {
  await come(2);
  const page = await open(loginPage);
  const row = (at: number) => page.tm('list', List).children[at] as Component;
  // For each gift, joins the page of the red dot and that of the lock: "有是" is claimable and
  // unlocked, "无否" is neither.
  const states = (at: number) =>
    ['com_item', 'com_item1', 'com_item2'].map(name => {
      const gift = row(at).tm(name);
      return [gift.tmc('红点').selectedPage, gift.tmc('解锁').selectedPage].join('');
    });
  // Two days after the start make three login days. Day 1 has its free gift open, day 4 is still
  // ahead, and the extra gifts are locked on both.
  expect([states(0), states(3)]).toEqual([
    ['有是', '无否', '无否'],
    ['无是', '无否', '无否'],
  ]);
  const road = [0, 1, 2, 3].map(at => row(at).tm('进度条_登录', ProgressBar).value);
  expect(road).toEqual([2, 2, 1, 0]);

  await tap(page.tm('按钮_购买'));
  expect([page.tmc('已购买').selectedPage, states(0), states(3)]).toEqual([
    '是',
    ['有是', '有是', '有是'],
    ['无是', '无是', '无是'],
  ]);
  await tap(row(0).tm('com_item1'));
  expect(game.rewards.at(-1)).toMatchObject([
    { refId: Currency.diamonds, number: 300 },
    { refId: Item.refiningStone },
  ]);
  // One tap took both extra gifts, so the second has lost its red dot too. The free one is still
  // open.
  expect([states(0), row(0).tm('com_item1').tmc('已领取').selectedPage]).toEqual([
    ['有是', '无是', '无是'],
    '是',
  ]);

  // Unclaimed gifts are sent by mail after the event, paid ones included, claimed ones not.
  await come(5);
  const letter = mailsOf(game.player).findLast(({ title }) => title.includes('未领奖励'))!;
  const [free, paid] = [
    { refId: charcoal, number: 90 },
    { refId: smithyGoods.certain, number: 10 },
  ];
  expect(letter.goods).toEqual(expect.arrayContaining([free, paid]));
  expect(letter.goods).not.toContainEqual({ refId: Currency.diamonds, number: 300 });
});

it('the carp lottery draws its winners when the day is over', async () => {
  // Spends all tickets but one, so the amounts below have a known start.
  game.change(player => player.pay({ refId: luckyTicket, number: player.count(luckyTicket) - 1 }));
  const page = await open(pondPage);
  const join = page.tm('按钮_参与抽奖');
  expect([page.tm('文本_数量').text, page.tm('按钮_勾选1').tmc('button').selectedPage]).toEqual([
    '1',
    'down',
  ]);

  game.gain({ refId: luckyTicket, number: 99 });
  await tap(join);
  const tickets = DI.CtrlMgr.CtrlMayDay!.tmUI.get('MayDayAttendLuck')!;
  const count = () => tickets.ui!.com.tm('lb_use_count').text;
  // The player now owns 1 + 99 = 100 tickets, but the dialog starts at the 60 that can be used in
  // a day.
  expect(count()).toBe('使用数量：60');
  await tap(tickets.ui!.com.tm('btn_reduce'));
  expect(count()).toBe('使用数量：59');
  await tap(tickets.ui!.com.tm('btn_use'));
  // Using 59 of 100 tickets closes the dialog, brings one reward message and leaves 41 tickets.
  expect([tickets.isLoad, game.rewards.length, game.player.count(luckyTicket)]).toEqual([false, 1, 41]);
  const { ModelMayDay } = DI.ModelMgr;
  const info = await ModelMayDay.reqLuckyInfo(ModelMayDay.actId);
  expect(info?.cmdLuckInfo).toMatchObject({ todayTimes: 59, totalLeftTimes: 1 });

  // Uses the one remaining attempt. The next tap on the button then gives a tip that none are
  // left.
  await tap(join);
  await tap(tickets.ui!.com.tm('btn_use'));
  await tap(join);
  expect(game.tips).toEqual(['剩余次数不足']);

  const winner = () => page.tm('组件_中奖').tm('com1_1');
  expect(winner().tmc('玩家').selectedPage).toBe('无');
  await come(1);
  expect(mailsOf(game.player).at(-1)).toMatchObject({
    title: '幸运锦鲤：一等奖',
    goods: [{ number: 6666 }, {}],
  });
  // Gives the open page three seconds on the simulated clock to show the result.
  await clock.pass(3000);
  await screensSettled();
  expect([winner().tmc('玩家').selectedPage, winner().tm('文本_名字').text]).toEqual([
    '有',
    game.player.role.nickname,
  ]);
  // The sole player has won the first prize, so the second has no winner.
  expect(page.tm('组件_中奖').tm('com2_1').tmc('玩家').selectedPage).toBe('无');
});
