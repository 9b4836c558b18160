import type { Goods } from '#app/ref/row-shapes';

/** A row of `treasureFullReduceRef`. */
export interface SaleWare {
  refId: number;
  name: string;
  item: [Goods];
  /** In diamonds. */
  price: number;
}

/** Wares whose prices come to `from` diamonds or more cost `less` fewer together. */
export interface Reduction {
  from: number;
  less: number;
}

/** The sum of the prices, and what goes off that. The best step that it reaches counts. */
export function reducedSum(
  wares: readonly SaleWare[],
  reductions: readonly Reduction[],
): { total: number; less: number } {
  const total = wares.reduce((sum, { price }) => sum + price, 0);
  const reached = reductions.filter(({ from }) => total >= from);
  return { total, less: Math.max(0, ...reached.map(({ less }) => less)) };
}
