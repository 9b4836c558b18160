/*
 * Checks how `score` moves a standing through points, fights for the next grade and their outcome,
 * by replaying short series of results.
 */
import { expect, it } from 'vitest';
import { enterAsNewRole } from '#sandbox/core/test-client';
import { score, standingIn } from './standing';

const { player } = enterAsNewRole();
/**
 * Must equal the number of rows in the grade table, by which `score` recognizes the last grade.
 */
const last = 21;

/** 1 is a victory, 0 a defeat. */
it.each([
  ['points don’t fall below nothing', { grade: 2 }, [1, 0, 0, 0, 0], { grade: 2, points: 0 }],
  ['full points lead to a fight for the next grade', { grade: 1 }, [1, 1], { points: 60, isRising: true }],
  [
    'which a single victory wins within a rank',
    { grade: 1 },
    [1, 1, 1],
    { grade: 2, points: 0, isRising: false },
  ],
  ['and a single defeat loses', { grade: 1 }, [1, 1, 0], { grade: 1, points: 42, isRising: false }],
  [
    'the next rank takes two of three',
    { grade: 3 },
    [1, 1, 1, 0],
    { grade: 3, isRising: true, bouts: [1, 0] },
  ],
  ['and begins without points', { grade: 3 }, [1, 1, 1, 0, 1], { grade: 4, points: 0, bouts: [] }],
  [
    'the last grade gathers points without end',
    { grade: last, points: 9980 },
    [1, 1],
    { points: 9999, isRising: false },
  ],
])('%s', (_what, before, fights, after) => {
  // All cases share one player and thus one standing object, so leftovers of the previous case are
  // overwritten first.
  const standing = Object.assign(standingIn(player, 1), { points: 0, isRising: false, bouts: [], ...before });
  for (const fight of fights) score(standing, !!fight);
  // Compares only the listed fields. The 42 points after a lost fight are 70 % of 60.
  expect(standing).toMatchObject(after);
});
