import type { RefRow } from '#app/ref/ref-rows';

type PoolClass = Pick<RefRow<'poolRef'>, 'classRefId' | 'weight' | 'guarantee'>;

/**
 * How often each class of a pool comes in the long run, as a share of all draws. One of them may be guaranteed: it then
 * comes more often than by its weight alone, and the others share the rest.
 */
export function oddsOf(classes: readonly PoolClass[]): Map<number, number> {
  const sum = classes.reduce((total, { weight }) => total + weight, 0);
  const sure = classes.find(({ guarantee }) => guarantee);
  const chance = sure ? sure.weight / sum : 0;
  const sureShare = sure?.guarantee ? chance / (1 - (1 - chance) ** sure.guarantee) : 0;
  const others = sum - (sure?.weight ?? 0);
  return new Map(
    classes.map(one => [one.classRefId, one === sure ? sureShare : (one.weight / others) * (1 - sureShare)]),
  );
}

/** `6%`, `13.03%` */
export const percent = (share: number): string => `${Number((share * 100).toFixed(2))}%`;
