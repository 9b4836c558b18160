import type { Goods } from '#app/ref/row-shapes';

/** What is done with a gem: the `operatorType` of the request. */
export enum GemOperation {
  putOn = 1,
  takeOff = 2,
}

/** Which gems are made others. */
export enum GemConversion {
  /** So many of a kind that lie in the bag. */
  inBag = 1,
  /** The one that a hero wears. */
  worn = 2,
}

/** What it costs for each gem of a level: as for the highest level with a price that is not above it. */
export function conversionPrice(
  prices: Readonly<Record<number, readonly Goods[]>>,
  level: number,
): readonly Goods[] {
  const step = Math.max(
    ...Object.keys(prices)
      .map(Number)
      .filter(from => from <= level),
  );
  return prices[step];
}
