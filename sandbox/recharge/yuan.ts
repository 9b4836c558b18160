import type { RefRow } from '#app/ref/ref-rows';

/** The price of a product in yuan. Products that only money pays for have theirs in hundredths. */
export function inYuan({ price, isInHundredths }: RefRow<'payChannelRef'>): number {
  return isInHundredths ? price / 100 : price;
}
