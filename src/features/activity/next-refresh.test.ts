/*
 * Checks `nextRefresh` for daily, weekly and monthly rules against one fixed time.
 */
import { expect, it } from 'vitest';
import { nextRefresh } from './next-refresh';

/** A Wednesday, 06:13:20 in Beijing. */
const now = 1_700_000_000;

// At 06:13 hour 6 has passed, so `{ hour: 6, week: 3 }` gives next Wednesday, 604,800 seconds
// after today's 06:00.
it.each([
  [{ hour: 0, day: 1 }, 1_700_064_000],
  [{ hour: 6, day: 1 }, 1_700_085_600],
  [{ hour: 22, day: 1 }, 1_700_056_800],
  [{ hour: 7, week: 3 }, 1_700_002_800],
  [{ hour: 6, week: 3 }, 1_700_604_000],
  [{ hour: 5, week: 7 }, 1_700_341_200],
  [{ hour: 5, month: 1 }, 1_701_378_000],
  // 31 November counts as 1 December.
  [{ month: 31 }, 1_701_360_000],
  [{ hour: 5 }, undefined],
])('the next refresh of %o is at %s', (param, next) => {
  expect(nextRefresh(param, now)).toBe(next);
});
