import type { Tables } from '#app/ref/ref-rows';
import { item } from './shared/goods';

const diamonds = 100002;
/** Pays one yuan. */
const voucher = 200376;
const limitedVoucher = 200377;

/** The key and the price of goods for money. */
const keyOf = (price: number) => `pay_${price}`;

export default {
  payChannelRef: [6, 30, 68, 128, 198, 328, 648].map((price, index) => ({
    id: 1001 + index,
    key: keyOf(price),
    price,
    vipExp: price * 10,
    show: 1,
    order: index + 1,
    path: '货币_元宝',
    gmConsume: [{ refId: voucher, number: price }],
    reward: [{ refId: diamonds, number: price * 10 }],
  })),

  itemRechargeCardRef: [
    { refId: 200378, name: '满减券', originalGoodsId: keyOf(68), currentGoodsId: keyOf(30) },
  ],

  itemRef_2: [
    item(voucher, '代金券', 5, '充值时每张抵扣一元。'),
    item(limitedVoucher, '限时代金券', 5, '充值时每张抵扣一元，到期作废。'),
    item(200378, '满减券', 5, '充值六十八元时，只需支付三十元。'),
  ],
} satisfies Tables;
