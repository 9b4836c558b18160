/*
 * Builds the tables for a free daily gift, three paid daily packs and one purchase that covers all
 * packs for a week. The paid rows and the payment channels both derive from the same list of
 * packs, and they meet through the goodsId, which has to equal a channel's key.
 */
import { Currency, Item } from '#app/enum/goods';
import { RechargeType } from '#app/enum/recharge';
import { BuyLimit } from '#app/enum/shop';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { goods } from './shared/goods';

const { diamonds } = Currency;
const { commonVoucher, rareVoucher, ascensionPill, goldChest, experienceChest, campaignChest, payVoucher } =
  Item;

/** Daily packs. */
const lanterns: [yuan: number, reward: Goods[]][] = [
  [6, [goods(commonVoucher, 5), goods(diamonds, 60), goods(goldChest, 3)]],
  [12, [goods(ascensionPill, 80), goods(diamonds, 120), goods(experienceChest, 8)]],
  [18, [goods(rareVoucher, 3), goods(diamonds, 180), goods(campaignChest, 5)]],
];
/** Number of days that a weekly purchase of all packs costs. */
const paidDays = 6;
/**
 * With packs of 6, 12 and 18 yuan this is 6 × 36 = 216. The price is also part of the key
 * gift_216, so channel and pack change together.
 */
const weekPrice = paidDays * lanterns.reduce((sum, [yuan]) => sum + yuan, 0);

/**
 * There is no channel for 6 yuan here, because that pack uses the key pay_6.
 */
export default {
  rechargeRef: [{ refId: 401, key: RechargeType.Seckill, refreshParam: { hour: 0, day: 1 } }],

  payChannelRef: [12, 18, weekPrice].map((price, index) => ({
    id: 4001 + index,
    key: `gift_${price}`,
    price,
    vipExp: price * 10,
    gmConsume: [goods(payVoucher, price)],
  })),

  // The free gift, the three packs, and all packs for a week.
  rechargeTypeRef_401: [
    {
      refId: 401_001,
      number: 0,
      buyType: BuyLimit.daily,
      count: 1,
      reward: [goods(diamonds, 30), goods(goldChest, 1)],
    },
    ...lanterns.map(([yuan, reward], index) => ({
      refId: 401_101 + index,
      number: 1,
      goodsId: yuan === 6 ? 'pay_6' : `gift_${yuan}`,
      buyType: BuyLimit.daily,
      count: 1,
      reward,
    })),
    { refId: 401_201, number: 2, goodsId: `gift_${weekPrice}`, buyType: BuyLimit.daily, reward: [] },
  ],
} satisfies Tables;
