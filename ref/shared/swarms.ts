import type { SwarmWave } from '#app/ref/rows/defend-zombie';

/** Monsters of a kind that come between two moments, so many in a second at the first of them and at the last. */
export const wave = (
  id: number,
  hp: number,
  [from, to]: readonly [number, number],
  rate: SwarmWave['rate'],
): SwarmWave => ({ id, hp, from, to, rate });
