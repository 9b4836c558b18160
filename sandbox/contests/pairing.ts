import type { Int64 } from '#framework/proto/int64';

/** Two who meet, or one who meets nobody. */
export type Pair = readonly [one: Int64, other: Int64 | undefined];

/**
 * Lets neighbours in a ranking meet, if they haven't met before. In an odd number the last one is left over.
 *
 * @param wasLeftOver - whether somebody was before: then it is another one's turn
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
 * The places of a ranking from 0 on in the order of a bracket, where neighbours meet: 0 7 3 4 1 6 2 5 for eight. The best
 * stand as far from each other as they can.
 */
export function bracket(size: number): number[] {
  if (size === 1) return [0];
  return bracket(size / 2).flatMap(seed => [seed, size - 1 - seed]);
}
