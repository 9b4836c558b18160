import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { RechargeType } from '#app/enum/recharge';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { eventButton } from './shared/event-button';
import { goods, goodsOfPairs } from './shared/goods';

const { gold, diamonds } = Currency;
const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  goldChest,
  experienceChest,
  campaignChest,
  shardsOf4Stars,
  shardsOf5Stars,
  choiceChest,
} = Item;
const { luBu } = HeroId;

/** The additional goods alternate between two weeks. */
const rounds = [1, 2];

/** The packs of the seven days: price, best goods, and the additional goods of both weeks. */
const days: [yuan: number, rarity: string, best: Goods, along: [refId: number, number: number][][]][] = [
  [6, '稀有', goods(rareVoucher, 2), [[[commonVoucher, 3]], [[ascensionPill, 60]]]],
  [30, '珍品', goods(shardsOf4Stars, 30), [[[commonVoucher, 10]], [[ascensionPill, 200]]]],
  [6, '稀有', goods(campaignChest, 10), [[[goldChest, 5]], [[experienceChest, 5]]]],
  [68, '珍品', goods(shardsOf5Stars, 25), [[[rareVoucher, 5]], [[ascensionPill, 400]]]],
  [30, '稀有', goods(choiceChest, 6), [[[goldChest, 15]], [[experienceChest, 15]]]],
  [98, '绝品', goods(shardsOf5Stars, 50), [[[rareVoucher, 8]], [[campaignChest, 40]]]],
  [198, '神品', goods(luBu, 1), [[[rareVoucher, 10]], [[ascensionPill, 1000]]]],
];

/** Extra packs on the first and the last day, which can't be paid with vouchers. */
const extras = [
  { number: 1, yuan: 12, more: [goods(rareVoucher, 3), goods(goldChest, 5)] },
  { number: 7, yuan: 68, more: [goods(rareVoucher, 10), goods(choiceChest, 10)] },
];
const keyOf = (yuan: number) => `wushen_${yuan * 100}`;

export default {
  rechargeRef: [
    { refId: 402, key: RechargeType.Wushen, refreshParam: { hour: 0, day: 1 } },
    { refId: 3701, key: RechargeType.Wushenshifu },
  ],

  payChannelRef: extras.map(({ yuan }, index) => ({
    id: 8301 + index,
    key: keyOf(yuan),
    price: yuan * 100,
    isInFen: true,
    vipExp: yuan * 10,
  })),

  rechargeTypeRef_402: rounds.flatMap(round =>
    days.map(
      ([yuan, desc, bestReward, along], index): RefRow<'rechargeTypeRef_402'> => ({
        refId: 402_000 + round * 100 + index + 1,
        round,
        number: index + 1,
        goodsId: `pay_${yuan}`,
        count: 1,
        desc,
        bestReward,
        reward: [
          bestReward,
          ...goodsOfPairs(along[round - 1]),
          goods(diamonds, yuan * 10),
          goods(gold, yuan * 5000),
        ],
      }),
    ),
  ),

  rechargeTypeRef_3701: rounds.flatMap(round =>
    extras.map(
      ({ number, yuan, more }): RefRow<'rechargeTypeRef_3701'> => ({
        refId: 370_100 + round * 10 + number,
        round,
        number,
        goodsId: keyOf(yuan),
        count: 1,
        reward: [goods(diamonds, yuan * 20), ...more],
      }),
    ),
  ),

  functionActOpenRef: [eventButton('WUSHENJIANGLIN', '戟', 160)],
} satisfies Tables;
