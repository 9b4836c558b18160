import type { RefRow } from '#app/ref/ref-rows';

type PoolClass = Pick<RefRow<'poolRef'>, 'classRefId' | 'weight' | 'guarantee'>;

/**
 * Returns the long-term share of draws for each class of a pool. A guaranteed class comes more often than its weight
 * alone says; the others share the rest.
 */
export function drawShares(classes: readonly PoolClass[]): Map<number, number> {
  const sum = classes.reduce((total, { weight }) => total + weight, 0);
  const sure = classes.find(({ guarantee }) => guarantee);
  const chance = sure ? sure.weight / sum : 0;
  const sureShare = sure?.guarantee ? chance / (1 - (1 - chance) ** sure.guarantee) : 0;
  const others = sum - (sure?.weight ?? 0);
  return new Map(
    classes.map(one => [one.classRefId, one === sure ? sureShare : (one.weight / others) * (1 - sureShare)]),
  );
}

/** Formats a share as `6%` or `13.03%`. */
export const percent = (share: number): string => `${Number((share * 100).toFixed(2))}%`;
