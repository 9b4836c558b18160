import type { Goods } from '#app/ref/row-shapes';
import type { ShopLabelRow } from '#app/ref/rows/shop';

/**
 * Returns the price of the next refresh. Each price applies until the number of the next one. `undefined` before the
 * first.
 *
 * @param paid - number of refreshes that the player has paid for today
 */
export function refreshPrice(
  { refreshTimesBuyConsume = {} }: Pick<ShopLabelRow, 'refreshTimesBuyConsume'>,
  paid: number,
): Goods | undefined {
  const steps = Object.keys(refreshTimesBuyConsume).map(Number);
  const step = Math.max(...steps.filter(step => step <= paid + 1));
  return refreshTimesBuyConsume[step]?.[0];
}
