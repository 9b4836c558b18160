import type { RefRow } from '#app/ref/ref-rows';

/** Price of a product in yuan. Some products have theirs in fen. */
export function inYuan({ price, isInFen }: RefRow<'payChannelRef'>): number {
  return isInFen ? price / 100 : price;
}
