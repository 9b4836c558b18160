import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { RechargeType } from '#app/enum/recharge';
import { BuyLimit } from '#app/enum/shop';
import type { Tables } from '#app/ref/ref-rows';
import { item } from './shared/goods';
import { randomChest } from './shared/random-chest';

const [blessing, casket] = [201354, 201355];
const { gold, diamonds, heroSouls } = Currency;
const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  campaignChest,
  choiceChest,
  shardsOf5Stars,
  rebirthStone,
  ironEssence,
} = Item;
const pack = 1901;

/** Prizes of the wheel from the top. `level` is the quality from 0 (white) to 5 (red). */
const prizes: [refId: number, number: number, level: number, weight: number][] = [
  [shardsOf5Stars, 50, 5, 2],
  [gold, 200_000, 2, 20],
  [commonVoucher, 5, 3, 18],
  [diamonds, 500, 4, 6],
  [ascensionPill, 50, 3, 20],
  [rareVoucher, 3, 4, 10],
  [campaignChest, 2, 3, 16],
  [heroSouls, 200, 4, 8],
];

/** Possible contents of the main prize. */
const treasures = [
  { refId: diamonds, number: 8888 },
  { refId: shardsOf5Stars, number: 250 },
  { refId: rareVoucher, number: 88 },
  { refId: rebirthStone, number: 30 },
  { refId: ironEssence, number: 30 },
  { refId: 3000001, number: 50 },
  { refId: 3000002, number: 50 },
  { refId: blessing, number: 100 },
];

export default {
  rechargeRef: [{ refId: pack, key: RechargeType.JinLi }],

  rechargeTypeRef_1901: [
    {
      refId: 19_010_101,
      round: 1,
      name: '锦鲤礼包',
      goodsId: 'pay_30',
      buyType: BuyLimit.weekly,
      count: 1,
      reward: [
        { refId: diamonds, number: 300 },
        { refId: blessing, number: 5 },
        { refId: rareVoucher, number: 5 },
        { refId: shardsOf5Stars, number: 10 },
        { refId: ascensionPill, number: 100 },
        { refId: choiceChest, number: 1 },
      ],
    },
  ],

  weekendCarpConfigRef: [
    { key: 'carpDrawCost', value: [{ refId: blessing, number: 1 }] },
    { key: 'carpReward', value: [{ refId: casket, number: 1 }] },
    { key: 'carpBoxPreview', value: treasures },
  ],

  weekendCarpDrawRef: prizes.map(([itemId, amount, level, weight], index) => ({
    refId: index + 1,
    itemId,
    amount,
    level,
    weight,
  })),

  itemRef_2: [
    item(blessing, '赐福符', 4, '周末锦鲤的赐福转盘所用。', {
      tips: '作用于:赐福转盘',
      goto: eCARD_FUNCTION_TYPE.WeekendFish,
      obtainMethod: [eCARD_FUNCTION_TYPE.WeekendFish, eCARD_FUNCTION_TYPE.YUEQIANDAO],
    }),
    randomChest(casket, '锦鲤宝匣', 6, '周末锦鲤所携，打开可得一种重宝', treasures),
  ],
} satisfies Tables;
