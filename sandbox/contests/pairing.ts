import type { Int64 } from '#framework/proto/int64';

/** `other` is `undefined` for a player without an opponent. */
export type Pair = readonly [one: Int64, other: Int64 | undefined];

/**
 * Pairs neighbours in a ranking who haven't met before. If their number is odd, the lowest player is left over.
 *
 * @param wasLeftOver returns whether a player was left over before. Then it is another player's turn.
 */
export function pairNeighbours(
  ranking: readonly Int64[],
  haveMet: (one: Int64, other: Int64) => boolean,
  wasLeftOver: (id: Int64) => boolean = () => false,
): Pair[] {
  const waiting = [...ranking];
  const take = (id: Int64): Int64 => waiting.splice(waiting.indexOf(id), 1)[0];
  const isOdd = waiting.length % 2 === 1;
  const leftOver = isOdd ? take(waiting.findLast(id => !wasLeftOver(id)) ?? waiting.at(-1)!) : undefined;
  const pairs: Pair[] = [];
  while (waiting.length) {
    const first = take(waiting[0]);
    pairs.push([first, take(waiting.find(id => !haveMet(first, id)) ?? waiting[0])]);
  }
  return leftOver === undefined ? pairs : [...pairs, [leftOver, undefined]];
}

/**
 * Returns the seeds of a knockout bracket, beginning with 0. Neighbours meet: 0 7 3 4 1 6 2 5 for eight. The best seeds
 * meet as late as possible.
 */
export function bracket(size: number): number[] {
  if (size === 1) return [0];
  return bracket(size / 2).flatMap(seed => [seed, size - 1 - seed]);
}
