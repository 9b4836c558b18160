import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { item } from './shared/goods';

const { diamonds } = Currency;
const { payVoucher, limitedVoucher } = Item;

/** Key of a product by its price in yuan. */
const keyOf = (price: number) => `pay_${price}`;

/** Size of the picture, from 1 to 6. */
const pictureSize = (price: number) => 1 + [30, 68, 98, 198, 648].filter(least => price >= least).length;

export default {
  payChannelRef: [6, 30, 68, 128, 198, 328, 648, 98].map((price, index) => ({
    id: 1001 + index,
    key: keyOf(price),
    price,
    vipExp: price * 10,
    show: 1,
    order: price,
    path: `offer/ingots-${pictureSize(price)}`,
    gmConsume: [{ refId: payVoucher, number: price }],
    reward: [{ refId: diamonds, number: price * 10 }],
    // Additional diamonds: 100 % for the first purchase, 10 % for later ones.
    timesReward: { 1: [{ refId: diamonds, number: price * 10 }], 2: [{ refId: diamonds, number: price }] },
    tipsNum: { 1: ['2'] },
  })),

  itemRef_2: [
    item(payVoucher, '代金券', 5, '充值时每张抵扣一元。'),
    item(limitedVoucher, '限时代金券', 5, '充值时每张抵扣一元，每周结束时作废。', {
      obtainMethod: [eCARD_FUNCTION_TYPE.HUODONGZHONGXIN],
    }),
  ],
} satisfies Tables;
