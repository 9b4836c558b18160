/*
 * Checks the state and the remaining days of a bought week at one fixed noon, varying just the
 * start time and the purchase list.
 */
import { expect, it } from 'vitest';
import { TimeUtil } from '#app/utils/time-util';
import { secondsPerDay as day } from '#sandbox/core/durations';
import { daysLeft, isBuyWeek } from './seckill-week';

/**
 * Divided by 1000 because the tested functions count in seconds.
 */
const today = TimeUtil.getNowDayZero(Date.UTC(2027, 0, 15, 4)) / 1000;
/**
 * Half a day past midnight, so that the remaining time is not a whole number of days.
 */
const noon = today + day / 2;
const row = { refId: 9, reward: [] };

const none: [] = [];
const bought = [{ refId: 9, count: 1 }];

it.each([
  ['not bought', none, 0, [false, false]],
  ['bought, begins tomorrow', bought, today + day, [true, false]],
  ['begins tomorrow, and the purchase is forgotten', none, today + day, [true, false]],
  ['begins in two days: that is another one', none, today + 2 * day, [false, false]],
  ['on its first day', bought, today, [true, true]],
  ['on its last day', none, today - 6 * day, [true, true]],
  ['over', none, today - 7 * day, [false, false]],
  ['bought without a word of when it begins', bought, 0, [true, false]],
])('knows the state of the packs for a week: %s', (_case, buyInfo, sixTime, [isBuy, isEnable]) => {
  expect(isBuyWeek(row, { buyInfo }, sixTime, noon)).toMatchObject({ isBuy, isEnable });
});

it('counts the remaining days without today', () => {
  const leftOf = (start: number) => daysLeft(isBuyWeek(row, { buyInfo: none }, start, noon), noon);
  // Three days after the start, at noon, 7 - 3.5 = 3.5 days are left, which rounds down to 3.
  expect([today, today - 3 * day, today - 6 * day].map(leftOf)).toEqual([6, 3, 0]);
});
