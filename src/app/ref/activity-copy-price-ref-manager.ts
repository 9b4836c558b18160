import type { eActivityCopyPrice } from '#app/enum/shop';
import { Ref } from './ref';
import type { RefRow } from './ref-rows';

/**
 * Prices that rise with each purchase. Load `gamePriceRef` first.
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

  /** Returns the row of the n-th purchase, counted from 1; `undefined` beyond the maximum number of purchases. */
  getActivityCopyPrice(kind: eActivityCopyPrice, time: number): RefRow<'gamePriceRef'> | undefined {
    return Ref.instance.RefMgrgamePriceRef.getRef(['type', 'time'], kind, time);
  }
}
