/*
 * Defines the real-money offers: packs, cheap daily deals, and a bundle of all the deals. The
 * lists of packs and deals are the single source, from which the export derives both the offers
 * and the payment products. An offer finds its product through `keyOf`, so two offers at the same
 * price share one product. A price must therefore reach `prices`, or its offers would name a
 * product that has no row.
 */
import { Currency, Item } from '#app/enum/goods';
import { RechargeType } from '#app/enum/recharge';
import { BuyLimit } from '#app/enum/shop';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { goods } from './shared/goods';

const { gold, diamonds } = Currency;
const { commonVoucher, rareVoucher, ascensionPill, goldChest, campaignChest, shardsOf5Stars, ironEssence } =
  Item;

/** Key of a product of these shops. It contains the price in fen. */
const keyOf = (yuan: number) => `deal_${yuan * 100}`;

/** Packs with their price and original price in yuan, and their purchase limits. */
const packs: [
  name: string,
  yuan: number,
  price: number,
  buyType: BuyLimit,
  count: number,
  reward: Goods[],
][] = [
  ['新秀礼包', 6, 18, BuyLimit.daily, 1, [goods(diamonds, 60), goods(commonVoucher, 5), goods(goldChest, 5)]],
  [
    '行军礼包',
    12,
    36,
    BuyLimit.daily,
    2,
    [goods(diamonds, 120), goods(campaignChest, 5), goods(ascensionPill, 50)],
  ],
  [
    '良将礼包',
    30,
    98,
    BuyLimit.weekly,
    2,
    [goods(diamonds, 300), goods(rareVoucher, 3), goods(ascensionPill, 100)],
  ],
  [
    '神兵礼包',
    68,
    238,
    BuyLimit.monthly,
    3,
    [goods(diamonds, 680), goods(3000001, 5), goods(ironEssence, 2), goods(gold, 500_000)],
  ],
  [
    '名将礼包',
    128,
    468,
    BuyLimit.inAll,
    1,
    [goods(diamonds, 1280), goods(rareVoucher, 10), goods(shardsOf5Stars, 50)],
  ],
  ['军需礼包', 30, 60, BuyLimit.none, 0, [goods(diamonds, 300), goods(campaignChest, 8)]],
];

/**
 * The list feeds both the single deals and the bundle, so a change here alters both. At 1, 3, 6
 * and 12 yuan the deals cost 22 yuan one by one.
 */
const deals: [yuan: number, reward: Goods][] = [
  [1, goods(commonVoucher, 3)],
  [3, goods(ascensionPill, 60)],
  [6, goods(rareVoucher, 1)],
  [12, goods(campaignChest, 10)],
];
/**
 * The position in `deals` decides the id: the first deal is 230101, the fourth 230104. Reordering
 * the list moves ids to other deals.
 */
const dealId = (index: number) => 230_101 + index;

const bundlePrice = 18;
/**
 * Packs hold the yuan second and deals hold it first, so the row length, 2 for a deal, tells which
 * column to read. The set drops repeated prices such as 6, 12 and 30, because each key may occur
 * only once. Product ids follow the order of insertion: 18 yuan gets 3501 and 6 yuan gets 3502, so
 * a new pack price shifts the ids after it.
 */
const prices = new Set([
  bundlePrice,
  ...[...packs, ...deals].map(row => (row.length === 2 ? row[0] : row[1])),
]);

/**
 * Product prices are in fen, but the `price` of a pack stays in yuan, as it is the original price.
 * The bundle costs 18 yuan, so its product has key deal_1800, price 1800 and 180 `vipExp`. It
 * grants what the four deals grant together, including 20 + 60 + 120 + 240 = 440 diamonds, and
 * lists their ids in `refIdList`.
 */
export default {
  rechargeRef: [
    { refId: 2301, key: RechargeType.Tick },
    { refId: 3501, key: RechargeType.shopshifu },
    { refId: 3801, key: RechargeType.TickPack },
  ],

  payChannelRef: [...prices].map((yuan, index) => ({
    id: 3501 + index,
    key: keyOf(yuan),
    price: yuan * 100,
    isInFen: true,
    vipExp: yuan * 10,
  })),

  rechargeTypeRef_3501: packs.map(([name, yuan, price, buyType, count, reward], index) => ({
    refId: 350_101 + index,
    name,
    goodsId: keyOf(yuan),
    price,
    buyType,
    count,
    reward,
  })),

  rechargeTypeRef_2301: deals.map(([yuan, reward], index) => ({
    refId: dealId(index),
    goodsId: keyOf(yuan),
    reward: [goods(diamonds, yuan * 20)],
    reward1: [reward],
    buyType: BuyLimit.daily,
    count: 1,
  })),

  rechargeTypeRef_3801: [
    {
      refId: 380_101,
      goodsId: keyOf(bundlePrice),
      refIdList: deals.map((_, index) => dealId(index)),
      reward: deals.flatMap(([yuan, reward]) => [goods(diamonds, yuan * 20), reward]),
      buyType: BuyLimit.daily,
      count: 1,
    },
  ],
} satisfies Tables;
