import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import { goods, item } from './shared/goods';

const { rareVoucher, ascensionPill, payVoucher } = Item;

const wayToVip = eCARD_FUNCTION_TYPE.VIP;

/** `showType`: always, only during the discount, or only outside of it. */
const [always, whileCheaper, otherwise] = [1, 2, 3];

/** Packs with one voucher per yuan, and the bonus for the first purchase. */
const tickets: [yuan: number, more: number, special?: Partial<RefRow<'rechargeTypeRef_2301'>>][] = [
  [6, 1, { label: '首购有礼', reward2: [goods(Currency.diamonds, 60)] }],
  [30, 5, { label: '首购有礼', reward2: [goods(rareVoucher, 2)] }],
  [98, 18, { label: '首购有礼', reward2: [goods(ascensionPill, 300)] }],
  [198, 40],
  [328, 100, { showType: whileCheaper, label: '限时特供', count: 1 }],
  [328, 66, { showType: otherwise }],
  [648, 150, { preRefId: 230_204, label: '老友专享' }],
];

/** A card with a discount on one of these packs. Discounts require products that can't be paid with vouchers. */
const discount = { card: 200378, name: '满减券', price: 98, reduced: 68 };

const keyOf = (yuan: number) => `ticket_${yuan * 100}`;
const prices = [...new Set(tickets.map(([yuan]) => yuan))];

export default {
  // Players get VIP experience when they spend the vouchers.
  payChannelRef: [...prices, discount.reduced].map((yuan, index) => ({
    id: 8101 + index,
    key: keyOf(yuan),
    price: yuan * 100,
    isInFen: true,
    vipExp: 0,
  })),

  itemRechargeCardRef: [
    {
      refId: discount.card,
      name: discount.name,
      originalGoodsId: keyOf(discount.price),
      currentGoodsId: keyOf(discount.reduced),
    },
  ],

  itemRef_2: [
    item(discount.card, discount.name, 5, '购买九十八元的代金券时，只需支付六十八元。', { goto: wayToVip }),
  ],

  rechargeTypeRef_2301: tickets.map(([yuan, more, special], index) => ({
    refId: 230_201 + index,
    goodsId: keyOf(yuan),
    order: index + 1,
    showType: always,
    reward: [goods(payVoucher, yuan)],
    reward1: [goods(payVoucher, more)],
    ...special,
  })),
} satisfies Tables;
