import { ITEM_EFFECT_TYPE } from '#app/enum/goods';
import { RechargeType } from '#app/enum/recharge';
import type { Tables } from '#app/ref/ref-rows';
import { item } from './shared/goods';

const [blessing, casket] = [201354, 201355];
const [gold, diamonds, heroSouls] = [100001, 100002, 100019];
const [commonVoucher, rareVoucher, ascension] = [200001, 200002, 200003];
const [campaignChest, chosenChest, shardsOf5Stars, rebirth, refining] = [
  200006, 200010, 200008, 200264, 200325,
];
const pack = 1901;

/** The slots of the wheel from the top on, with their quality from 0 white to 5 red and how often they come. */
const prizes: [refId: number, number: number, level: number, weight: number][] = [
  [shardsOf5Stars, 50, 5, 2],
  [gold, 200_000, 2, 20],
  [commonVoucher, 5, 3, 18],
  [diamonds, 500, 4, 6],
  [ascension, 50, 3, 20],
  [rareVoucher, 3, 4, 10],
  [campaignChest, 2, 3, 16],
  [heroSouls, 200, 4, 8],
];

/** One of them lies in the casket that the golden carp carries. */
const treasures = [
  { refId: diamonds, number: 8888 },
  { refId: shardsOf5Stars, number: 250 },
  { refId: rareVoucher, number: 88 },
  { refId: rebirth, number: 30 },
  { refId: refining, number: 30 },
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
      buyType: 2,
      count: 1,
      reward: [
        { refId: diamonds, number: 300 },
        { refId: blessing, number: 5 },
        { refId: rareVoucher, number: 5 },
        { refId: shardsOf5Stars, number: 10 },
        { refId: ascension, number: 100 },
        { refId: chosenChest, number: 1 },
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
      icon: 'tiger-head jade',
      tips: '作用于:赐福转盘',
      goto: 10301,
      obtainMethod: [10301, 1701],
    }),
    item(casket, '锦鲤宝匣', 6, '周末锦鲤所携，打开可得一种重宝。', {
      icon: 'locked-chest gold',
      tips: '随机宝箱',
      effectType: ITEM_EFFECT_TYPE.BOX,
      effect: treasures,
    }),
  ],
} satisfies Tables;
