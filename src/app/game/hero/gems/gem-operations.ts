import type { Goods } from '#app/ref/row-shapes';

/** `operatorType` of the request that equips a gem. */
export enum GemOperation {
  putOn = 1,
  takeOff = 2,
}

/** `operatorType` of the request that converts gems. */
export enum GemConversion {
  /** A number of gems of one kind in the bag. */
  inBag = 1,
  /** A gem that a hero wears. */
  worn = 2,
}

/** Returns the price for converting a gem. Levels without a price use that of the next lower one. */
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
