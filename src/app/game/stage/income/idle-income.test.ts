/*
 * Checks the arithmetic of idle income and the prices of additional quick fights. The tables are
 * loaded once and the server time is fixed, so that results depend only on the values in each row.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { LocalGame } from '#test/net/local-game';
import { hoursAndMinutes, incomeTables, incomeTime, maxIncomeTime, perMinute } from './idle-income';
import { worldLevelPrice } from './quick-fight-offers';

const hour = 3_600_000;
const now = 1_800_000_000;
let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter();
  await DI.Ref.preload(...incomeTables);
  await DI.Ref.RefMgrgamePriceRef.preloadRef();
  vi.spyOn(DI.ModelMgr.ModelTime, 'serverTime', 'get').mockReturnValue(now);
});

beforeEach(() => {
  game.change(({ role }) => {
    role.vipLevel = 0;
  });
});

// The limit is 12 hours, and VIP level 4 adds 2. A start in the future counts as 0, and seconds
// are dropped: 3,725,000 ms are 1 h 2 min 5 s, shown as "01:02".
it.each([
  { earning: 0.5 * hour, vipLevel: 0, shown: '00:30' },
  { earning: 20 * hour, vipLevel: 0, shown: '12:00' },
  { earning: 20 * hour, vipLevel: 4, shown: '14:00' },
  { earning: -hour, vipLevel: 0, shown: '00:00' },
  { earning: 3_725_000, vipLevel: 0, shown: '01:02' },
])('idle income has a time limit, which is longer for VIPs: %o', ({ earning, vipLevel, shown }) => {
  game.change(({ role }) => {
    role.vipLevel = vipLevel;
  });
  vi.spyOn(DI.ModelMgr.ModelStage, 'getStartTimestamp').mockReturnValue(now * 1000 - earning);
  expect(hoursAndMinutes(incomeTime())).toBe(shown);
  expect(maxIncomeTime()).toBe((12 + vipLevel / 2) * hour);
});

// Fractions are cut off: 1 * 60 / 7 is 8.57, which gives 8.
it.each([
  [5, 5, 60],
  [1, 7, 8],
])('%i goods every %i seconds are %i per minute', (amount, interval, expected) => {
  vi.spyOn(DI.Ref.RefMgrmainStageConfigRef, 'getRef').mockReturnValueOnce({ key: '', value: `${interval}` });
  expect(perMinute(amount)).toBe(expected);
});

// Numbers outside the table use its first or last row, so purchase 8 costs as much as 3. A gap
// inside it, such as 3 between 1 and 5, has no price.
it.each([
  [[1, 2, 3], 2, 2],
  [[1, 2, 3], 8, 3],
  [[2, 3], 1, 2],
  [[1, 5], 3, undefined],
  [[], 1, undefined],
])('with the prices %j purchase %i costs as much as %s', (times, purchase, expected) => {
  const prices = times.map(time => ({ refId: time, type: 30, time, cost: [{ refId: 1, number: time }] }));
  vi.spyOn(DI.Ref.RefMgrgamePriceRef, 'getTlRef').mockReturnValueOnce(prices);
  expect(worldLevelPrice(purchase)?.number).toBe(expected);
});
