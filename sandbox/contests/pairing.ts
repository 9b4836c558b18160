import type { Int64 } from '#framework/proto/int64';

/** Two who meet. In an odd number the last one meets nobody. */
export type Pair = readonly [one: Int64, other: Int64 | undefined];

/** Lets neighbours in a ranking meet, if they haven't met before. */
export function pairNeighbours(
  ranking: readonly Int64[],
  haveMet: (one: Int64, other: Int64) => boolean,
): Pair[] {
  const waiting = [...ranking];
  const pairs: Pair[] = [];
  while (waiting.length) {
    const first = waiting.shift()!;
    const other = waiting.find(id => !haveMet(first, id)) ?? waiting[0];
    if (waiting.length) waiting.splice(waiting.indexOf(other), 1);
    pairs.push([first, other]);
  }
  return pairs;
}

/**
 * The places of a ranking from 0 on in the order of a bracket, where neighbours meet: 0 7 3 4 1 6 2 5 for eight. The best
 * stand as far from each other as they can.
 */
export function bracket(size: number): number[] {
  if (size === 1) return [0];
  return bracket(size / 2).flatMap(seed => [seed, size - 1 - seed]);
}
