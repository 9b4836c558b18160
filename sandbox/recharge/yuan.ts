import type { RefRow } from '#app/ref/ref-rows';

/** The price of a product in yuan. Products that only money pays for have theirs in hundredths. */
export function inYuan({ price, isInFen }: RefRow<'payChannelRef'>): number {
  return isInFen ? price / 100 : price;
}
