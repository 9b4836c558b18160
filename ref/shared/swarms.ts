import type { SwarmWave } from '#app/ref/rows/defend-zombie';

/** Enemies of a kind during a period, with their number per second at its start and end. */
export const wave = (
  id: number,
  hp: number,
  [from, to]: readonly [number, number],
  rate: SwarmWave['rate'],
): SwarmWave => ({ id, hp, from, to, rate });
