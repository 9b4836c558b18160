/*
 * Checks the texts for a mail's age and its remaining time against a clock that stands still.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { TimeUtil } from '#app/utils/time-util';
import { changeTime, timeLeft } from './mail-times';

const now = 1_800_000_000_000;
const hour = 3600;
const day = 24 * hour;

beforeEach(() => void vi.spyOn(TimeUtil, 'now').mockReturnValue(now));

it.each([
  [-5, '刚刚'],
  [299, '刚刚'],
  [300, '5分钟前'],
  [hour - 1, '59分钟前'],
  [hour, '1小时前'],
  [day, '1天前'],
  [30 * day, '1月前'],
  [400 * day, '1年前'],
])('a mail sent %i seconds ago shows %s', (age, text) => {
  expect(changeTime(now - age * 1000)).toBe(text);
});

// Days are rounded down, so 36 hours show as 1 day and 10 hours as 0. A time in the past also
// stops at 0.
it.each([
  [0, '永久'],
  [now / 1000 + 36 * hour, '1天'],
  [now / 1000 + 10 * hour, '0天'],
  [now / 1000 - day, '0天'],
])('a mail that expires at %i shows %s', (expireTime, text) => {
  expect(timeLeft(expireTime)).toBe(text);
});
