/*
 * Checks the rotation of the exchange shops, the start of the weekend, and the choice and order of
 * the pages. The page cases override a shared base day only where they differ from it.
 */
import { expect, it } from 'vitest';
import { exchangeActType } from '#app/enum/shop';
import { TaskShowType } from '#app/enum/task';
import { secondsPerDay as day } from '#sandbox/core/durations';
import { exchangeIndex, secondsToNextPeriod } from './exchange-periods';
import { weekendAt } from './weekend';
import { tabsOf } from './welfare-tabs';

// With a period of 7, day 8 gives floor(7 / 7) = 1, so shop 1, and 2 * 7 + 1 - 8 = 7 days. Day 29
// wraps round to shop 0. Day 0 gives turn -1, which must become shop 3 and not a negative index.
it.each([
  [1, 0, 7],
  [7, 0, 1],
  [8, 1, 7],
  [21, 2, 1],
  [28, 3, 1],
  [29, 0, 7],
  [0, 3, 1],
])('on server day %i exchange shop %i is open for %i more days', (serverDay, shop, days) => {
  expect(exchangeIndex(serverDay, 7)).toBe(shop);
  expect(secondsToNextPeriod(serverDay, 7)).toBe(days * day);
});

/**
 * 16:00 UTC on a Friday is midnight on Saturday at UTC+8, so the expected days begin in that time
 * zone.
 */
const saturday = Date.UTC(2027, 0, 15, 16);

it.each([
  ['Saturday', 0, saturday],
  ['Monday night', 3 * day - 1, saturday],
  ['Friday night', 7 * day - 1, saturday],
  ['the next Saturday', 7 * day, saturday + 7 * day * 1000],
])('on %s it returns the weekend that began last', (_name, seconds, start) => {
  expect(weekendAt(saturday + seconds * 1000).start).toBe(start);
});

const today = {
  taskType: TaskShowType.BattleStage as number,
  shopType: exchangeActType.exchangeYuyan as number,
  isWeekend: true,
  isDrawSignIn: false,
  openedByDrawButton: false,
};
/**
 * Expected in each case except when the sign-in for draws is running and was opened by its own
 * button.
 */
const lasting = ['周末锦鲤', '周卡', '至尊周卡'];

it.each([
  ['a weekend', {}, ['每日签到', '征战先锋', '周末福利', '周末锦鲤', '玉颜娇媚', '周卡', '至尊周卡']],
  ['a weekday without tasks', { isWeekend: false, taskType: 0, shopType: 0 }, ['每日签到', ...lasting]],
  [
    'days of signing for draws',
    { isDrawSignIn: true, isWeekend: false, shopType: 0 },
    ['征战先锋', ...lasting],
  ],
  ['the key to sign for draws', { isDrawSignIn: true, openedByDrawButton: true }, ['每日签到']],
  [
    'that key when there are no draws',
    { openedByDrawButton: true, isWeekend: false },
    ['每日签到', ...lasting],
  ],
])('on %s these pages are shown, in this order', (_name, special, names) => {
  expect(tabsOf({ ...today, ...special }).map(({ tabName }) => tabName)).toEqual(names);
});
