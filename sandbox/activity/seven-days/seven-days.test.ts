/*
 * Tests the goals and the maneuver through client requests, with a clock that the tests move by
 * whole days. Each test starts with a new player on the first day, so points, purchases and
 * claimed tasks don't carry over.
 */
import { beforeEach, expect, it } from 'vitest';
import { day } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { enterAsNewRole, type TestClient } from '#sandbox/core/test-client';
import { countAction } from '#sandbox/task/actions';

const rules = await rulesOf('activity/seven-days');
const start = 1_800_000_000_000;

let now: number;
let client: TestClient;

beforeEach(() => {
  now = start;
  client = enterAsNewRole({ rules, now: () => now });
  // Completes the first day's task in advance, so that the test of single rewards can claim it at
  // once.
  countAction(client.player, 'CmdFastMainReqMsg', 100);
});

/**
 * Task ids of neighbouring days differ by 100: day 1 gives 20_010_112 and day 2 gives 20_010_212.
 */
const fightQuickly = (day: number) => ({ taskRefId: 20_010_012 + day * 100 });

it.each<[why: string, daysLater: number, ask: () => unknown]>([
  ['未开放', 0, () => client.ask('CmdSevenDayGoalFinishTaskReqMsg', fightQuickly(2))],
  ['未开放', 0, () => client.ask('CmdSevenDayGoalPayReqMsg', { dayRefId: 2, goodsRefId: 21 })],
  ['商品已下架', 1, () => client.ask('CmdSevenDayGoalPayReqMsg', { dayRefId: 1, goodsRefId: 21 })],
  ['积分不足', 0, () => client.ask('CmdSevenDayGoalPointTakeRewardReqMsg', { refId: 1 })],
  // The maneuver's tasks are in a regular task table, but can't be claimed there.
  ['任务未达成', 9, () => client.ask('CmdTaskTakeRewardReqMsg', { taskRefId: 36_000_111 })],
  ['未开放', 0, () => client.ask('CmdSevenDayManeuverInfoReqMsg', { dayRefId: 1 })],
  ['活动已结束', 8, () => client.ask('CmdSevenDayGoalFinishTaskReqMsg', fightQuickly(1))],
])('refuses requests for closed days, gifts and chests: %s', (why, daysLater, ask) => {
  // The requests are functions, so they run after the clock has moved and use the client made for
  // this test.
  now += daysLater * day;
  expect(ask).toThrow(why);
});

it('gives each reward once', () => {
  const finish = () => client.ask('CmdSevenDayGoalFinishTaskReqMsg', fightQuickly(1));
  const buy = () => client.ask('CmdSevenDayGoalPayReqMsg', { dayRefId: 1, goodsRefId: 11 });
  // The task and the gift each add 10 points to the same total.
  expect([finish().point.point, buy().point.point]).toEqual([10, 20]);
  expect(finish).toThrow('任务未达成');
  expect(buy).toThrow('已售完');
});
