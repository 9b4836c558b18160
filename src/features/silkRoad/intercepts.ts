import { DI } from '#app/controller/di';
import { eActivityCopyPrice } from '#app/enum/shop';
import { ActivityCopyPriceRefManager } from '#app/ref/activity-copy-price-ref-manager';
import type { Goods } from '#app/ref/row-shapes';
import { askToPay } from '#app/widgets/trade/ask-to-pay';
import { unlessDayChanged } from '#app/widgets/trade/unless-day-changed';
import { lootOf } from './amounts';
import { blessingOf, moon, silkSetting } from './settings';

/** Tables that this file needs. */
export const interceptTables = ['silkConfigRef', 'silkCamelRef', 'gamePriceRef'] as const;

/** Returns today's robbery attempts: left, total, and still for sale. */
export function robberyAttempts(): { left: number; total: number; forSale: number } {
  const { challengeTimes = 0, buyChallengeTimes = 0 } = DI.ModelMgr.ModelSilk.myInfo ?? {};
  const total = silkSetting('interceptTimes') + buyChallengeTimes;
  const prices = DI.Ref.RefMgrgamePriceRef.getTlRef('type', eActivityCopyPrice.SILK_INTERCEPT);
  return { left: Math.max(total - challengeTimes, 0), total, forSale: prices.length - buyChallengeTimes };
}

/** Returns the part of a caravan's goods that the player gets from it. */
export const lootFrom = (goods: readonly Goods[]): Goods[] =>
  lootOf(goods, silkSetting('interceptRatio'), blessingOf(moon));

/** Offers another robbery attempt, or shows that the daily limit is reached. */
export function askToBuyIntercept(): void {
  const { ModelSilk } = DI.ModelMgr;
  const next = (ModelSilk.myInfo?.buyChallengeTimes ?? 0) + 1;
  const prices = ActivityCopyPriceRefManager.getInstance();
  const price = prices.getActivityCopyPrice(eActivityCopyPrice.SILK_INTERCEPT, next)?.cost[0];
  if (!price) {
    DI.showTipFW('今天拦截次数已达上限');
    return;
  }
  askToPay({
    price,
    title: '拦截次数',
    question: ['是否消耗', '购买一次拦截？'],
    pay: unlessDayChanged(() => ModelSilk.cmdSilkCamelBuyChallengeTimesReqMsg(), askToBuyIntercept),
  });
}
