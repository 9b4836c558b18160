/*
 * Checks the rotation of task kinds, the voyage price tied to it and the search for a kind's next
 * period, by moving a clock in steps of a week.
 */
import { expect, it } from 'vitest';
import { Currency } from '#app/enum/goods';
import { TaskShowType } from '#app/enum/task';
import { day, week } from '#sandbox/core/durations';
import { enterAsNewRole } from '#sandbox/core/test-client';
import { currentPeriod, nextPeriodOf, voyagePrice } from './periods';

it('rotates the kinds of tasks every week, and voyages are cheaper in their week', () => {
  // The new role's server is in a `BattleStage` period at this time, which the expected order
  // below depends on.
  let now = Date.UTC(2027, 0, 13, 4);
  const { player } = enterAsNewRole({ now: () => now });
  const kinds = [0, 1, 2, 3, 4].map(() => {
    const [{ number }] = voyagePrice(player, [{ refId: Currency.intelligence, number: 6 }]);
    const { kind } = currentPeriod(player);
    now += week;
    return [kind, number];
  });
  const { BattleStage, DianJin, Adventure, Expedition } = TaskShowType;
  expect(kinds).toEqual([
    [BattleStage, 6],
    [DianJin, 6],
    [Adventure, 3],
    [Expedition, 6],
    [BattleStage, 6],
  ]);
  // The second kind is active: the first one returns after all the others.
  expect(nextPeriodOf(player, DianJin).start).toBeLessThan(now);
  // After five steps the periods ahead are `DianJin`, `Adventure`, `Expedition`, `BattleStage`:
  // three weeks lie between the first and the last.
  expect(nextPeriodOf(player, BattleStage).start - nextPeriodOf(player, DianJin).start).toBe(21 * day);
});
