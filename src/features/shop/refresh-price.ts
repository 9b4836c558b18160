import type { Goods } from '#app/ref/row-shapes';
import type { ShopLabelRow } from '#app/ref/rows/shop';

/**
 * What it costs to have a shop filled anew once more. A price holds from its number on until the next one; there is none
 * before the first.
 *
 * @param paid - how often the player has paid for it today
 */
export function refreshPrice(
  { refreshTimesBuyConsume = {} }: Pick<ShopLabelRow, 'refreshTimesBuyConsume'>,
  paid: number,
): Goods | undefined {
  const steps = Object.keys(refreshTimesBuyConsume).map(Number);
  const step = Math.max(...steps.filter(step => step <= paid + 1));
  return refreshTimesBuyConsume[step]?.[0];
}
