import { DI } from '#app/controller/di';
import { eActivityCopyPrice } from '#app/enum/shop';
import { ActivityCopyPriceRefManager } from '#app/ref/activity-copy-price-ref-manager';
import type { Goods } from '#app/ref/row-shapes';
import { askToPay } from '#app/widgets/trade/ask-to-pay';
import { atTodaysPrice } from '#app/widgets/trade/todays-price';
import { lootOf } from './amounts';
import { blessingOf, moon, silkSetting } from './settings';

/** The tables that all this reads. */
export const interceptTables = ['silkConfigRef', 'silkCamelRef', 'gamePriceRef'] as const;

/** How often the player can still rob somebody today. */
export function interceptsOf(): { left: number; total: number; forSale: number } {
  const { challengeTimes = 0, buyChallengeTimes = 0 } = DI.ModelMgr.ModelSilk.myInfo ?? {};
  const total = silkSetting('interceptTimes') + buyChallengeTimes;
  const prices = DI.Ref.RefMgrgamePriceRef.getTlRef('type', eActivityCopyPrice.SILK_INTERCEPT);
  return { left: Math.max(total - challengeTimes, 0), total, forSale: prices.length - buyChallengeTimes };
}

/** What of some goods the player can take on the way. */
export const lootFrom = (goods: readonly Goods[]): Goods[] =>
  lootOf(goods, silkSetting('interceptRatio'), blessingOf(moon));

/** Asks whether the player wants one more attempt, if there is one for him. */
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
    pay: atTodaysPrice(() => ModelSilk.cmdSilkCamelBuyChallengeTimesReqMsg(), askToBuyIntercept),
  });
}
