/*
 * Checks the values, shares and best marks that `BattleTally` calculates, using one battle with
 * two fighters per side. The same tally serves all three kinds.
 */
import { expect, it } from 'vitest';
import { withDefaults } from '#sandbox/core/wire';
import { BattleTally, type Kind } from './battle-tally';

const left = { playerId: 1, camp: 0 };
const right = { playerId: 2, camp: 1 };

/**
 * The negative healing must count as 300, which gives 300 / (300 + 100) = 75 percent. The two
 * equal damages of 500 test a tie, and the zeros for damage taken test a total of 0.
 */
const tally = new BattleTally(
  withDefaults('CmdBattleReportVO', {
    winPlayerId: 2,
    statistics: [
      { ...left, id: 1, damage: 300, recover: -300, damageTaken: 0 },
      { ...left, id: 2, damage: 100, recover: 100, damageTaken: 0 },
      { ...right, id: 3, damage: 500, recover: 0, damageTaken: 0 },
      { ...right, id: 4, damage: 500, recover: 0, damageTaken: 0 },
    ],
  }),
);

// Rows follow the order of `statistics` above.
it.each<[Kind, [value: number, share: number, isBest: boolean][]]>([
  [
    'damage',
    [
      [300, 75, false],
      [100, 25, false],
      [500, 50, true],
      [500, 50, true],
    ],
  ],
  [
    'recover',
    [
      [300, 75, true],
      [100, 25, false],
      [0, 0, false],
      [0, 0, false],
    ],
  ],
  ['damageTaken', Array(4).fill([0, 0, false])],
])('calculates the %s of all fighters and their share of their own side', (kind, expected) => {
  const standings = tally.report.statistics.map(entry => tally.standingOf(entry, kind));
  expect(standings.map(({ value, share, isBest }) => [value, share, isBest])).toEqual(expected);
});
