import type { eActivityCopyPrice } from '#app/enum/shop';
import { Ref } from './ref';
import type { RefRow } from './ref-rows';

/**
 * What things cost whose price rises each time. Screens load `gamePriceRef` first.
 *
 * ```ts
 * const prices = ActivityCopyPriceRefManager.getInstance();
 * const [price] = prices.getActivityCopyPrice(eActivityCopyPrice.CLIMB, bought + 1)?.cost ?? [];
 * ```
 */
export class ActivityCopyPriceRefManager {
  static readonly __cname = 'ActivityCopyPriceRefManager';

  private static readonly instance = new ActivityCopyPriceRefManager();

  static getInstance(): ActivityCopyPriceRefManager {
    return ActivityCopyPriceRefManager.instance;
  }

  /** The row of the n-th purchase, counted from 1. Nothing when so many are not for sale. */
  getActivityCopyPrice(kind: eActivityCopyPrice, time: number): RefRow<'gamePriceRef'> | undefined {
    return Ref.instance.RefMgrgamePriceRef.getRef(['type', 'time'], kind, time);
  }
}
