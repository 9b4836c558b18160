import { RechargeType } from '#app/enum/recharge';
import type { Tables } from '#app/ref/ref-rows';
import { item } from './shared/goods';

const blessing = 201354;
const [gold, diamonds, heroSouls] = [100001, 100002, 100019];
const [commonVoucher, rareVoucher, ascension] = [200001, 200002, 200003];
const [campaignChest, chosenChest, shardsOf5Stars, rebirth] = [200006, 200010, 200008, 200264];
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
    { key: 'carpReward', value: [{ refId: diamonds, number: 8888 }] },
    {
      key: 'carpBoxPreview',
      value: [
        { refId: diamonds, number: 8888 },
        { refId: shardsOf5Stars, number: 200 },
        { refId: rareVoucher, number: 50 },
        { refId: rebirth, number: 10 },
      ],
    },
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
  ],
} satisfies Tables;
