import type { Goods } from '#app/ref/row-shapes';

/** Row of `treasureFullReduceRef`. */
export interface SaleItem {
  refId: number;
  name: string;
  item: [Goods];
  /** In diamonds. */
  price: number;
}

/** Takes `less` diamonds off a total of at least `from`. */
export interface Reduction {
  from: number;
  less: number;
}

/** Returns the total, and the largest reduction that it reaches. */
export function reducedSum(
  wares: readonly SaleItem[],
  reductions: readonly Reduction[],
): { total: number; less: number } {
  const total = wares.reduce((sum, { price }) => sum + price, 0);
  const reached = reductions.filter(({ from }) => total >= from);
  return { total, less: Math.max(0, ...reached.map(({ less }) => less)) };
}
