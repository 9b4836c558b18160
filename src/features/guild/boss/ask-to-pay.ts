import type { eActivityCopyPrice } from '#app/enum/shop';
import { ActivityCopyPriceRefManager } from '#app/ref/activity-copy-price-ref-manager';
import { StringUtil } from '#framework/string-util';
import { askToConfirm } from '../ask-to-confirm';
import { diamondIcon } from '../settings';

/** Returns the price of the n-th purchase. */
export function nthPrice(kind: eActivityCopyPrice, time: number): number {
  return ActivityCopyPriceRefManager.getInstance().getActivityCopyPrice(kind, time)?.cost[0].number ?? 0;
}

/** @param question - text with placeholders for the diamond icon, the price and `more` */
export function askToPay(question: string, price: number, pay: () => unknown, more = ''): void {
  askToConfirm(StringUtil.format(question, diamondIcon, `[color=#CB3737]${price}[/color]`, more), pay);
}
