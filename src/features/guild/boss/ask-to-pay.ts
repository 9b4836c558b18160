import type { eActivityCopyPrice } from '#app/enum/shop';
import { ActivityCopyPriceRefManager } from '#app/ref/activity-copy-price-ref-manager';
import { StringUtil } from '#framework/string-util';
import { ask } from '../ask';
import { diamondSign } from '../settings';

/** What the n-th purchase costs. */
export function nthPrice(kind: eActivityCopyPrice, time: number): number {
  return ActivityCopyPriceRefManager.getInstance().getActivityCopyPrice(kind, time)?.cost[0].number ?? 0;
}

/** @param question - with places for the sign of diamonds, their number and what else there is to say */
export function askToPay(question: string, price: number, pay: () => unknown, more = ''): void {
  ask(StringUtil.format(question, diamondSign, `[color=#CB3737]${price}[/color]`, more), pay);
}
