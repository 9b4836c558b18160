/*
 * Holds the balance data of the silk road: caravans, robberies, the camel hunt's rewards, the
 * altars' offerings and the rankings. Short tuples at the top are expanded into table rows by the
 * export, where the position in a list becomes the level or id. Smaller structures, such as
 * offerings and blessings, travel as values inside the key-value rows of `silkConfigRef`. The help
 * texts at the end state many of the same numbers in words, so a changed setting needs its
 * sentence changed too.
 */
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import { PrivilegeType } from '#app/enum/recharge';
import { eActivityCopyPrice } from '#app/enum/shop';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import type { Blessing, Offering } from '#app/ref/rows/silk-road';
import { numbers } from './shared/curves';
import { eventButton } from './shared/event-button';
import { goods } from './shared/goods';
import { helpText } from './shared/help-text';
import type { Privileges } from './shared/privilege';
import { combs, flowers, pendants, portraits, scores } from './shared/wife-goods';

const { gold, diamonds } = Currency;

/** Privileges of the silk road's card. */
export const privileges = {
  silkWalkRecoverReduce: {
    type: 7501,
    name: '运输恢复缩短',
    byCard: { [PrivilegeType.Silk]: 200 },
  },
  silkWalkLevel: { type: 7502, name: '免费升阶品级', byCard: { [PrivilegeType.Silk]: 2 } },
} satisfies Privileges;

/**
 * Grades of caravans: duration in minutes, goods, and the price in diamonds. Amounts are multiples of ten, because
 * robbed caravans lose a tenth.
 */
const grades: [name: string, minutes: number, reward: Goods[], diamonds: number][] = [
  ['一品商队', 30, [goods(gold, 20_000), goods(Item.ascensionPill, 10), goods(flowers, 10)], 0],
  ['二品商队', 45, [goods(gold, 30_000), goods(Item.ascensionPill, 20), goods(flowers, 20)], 10],
  ['三品商队', 60, [goods(gold, 50_000), goods(Item.ascensionPill, 30), goods(scores, 10)], 20],
  ['四品商队', 90, [goods(gold, 80_000), goods(diamonds, 20), goods(scores, 20)], 50],
  [
    '五品商队',
    120,
    [goods(gold, 120_000), goods(diamonds, 50), goods(pendants, 10), goods(portraits, 1)],
    80,
  ],
  [
    '六品商队',
    150,
    [goods(gold, 200_000), goods(diamonds, 100), goods(pendants, 20), goods(portraits, 2)],
    120,
  ],
];

/** Links of log entries: 1 for revenge, 2 for the replay. */
const events: [showDetail: number, detailText: string][] = [
  [1, '复仇'],
  [2, '回放'],
  [2, '回放'],
  [2, '回放'],
  [0, ''],
  [0, ''],
  [0, ''],
];

/**
 * Dearer offerings give more incense, but not more per diamond: 20 diamonds give 30, which is 1.5
 * each, while 100 give 120, which is 1.2 each. The dearest makes up for it with better goods, and
 * because offerings are limited to three a day by `worshipTimes`. Three of them yield 360 incense.
 */
const offerings: Offering[] = [
  { refId: 1, name: '清水', cost: goods(gold, 20_000), incense: 10, reward: [goods(flowers, 3)] },
  { refId: 2, name: '檀香', cost: goods(diamonds, 20), incense: 30, reward: [goods(Item.ascensionPill, 20)] },
  {
    refId: 3,
    name: '夜光杯',
    cost: goods(diamonds, 100),
    incense: 120,
    reward: [goods(Item.ascensionPill, 60), goods(combs, 1)],
  },
];

/**
 * The thresholds must rise, since the bonus comes from the position alone: 500 incense gives 5,
 * 1500 gives 10, and 12,000 gives 30. A threshold inserted in the middle raises the bonus of all
 * later ones by 5.
 */
const blessings: Blessing[] = [500, 1500, 3000, 5000, 8000, 12_000].map((incense, at) => ({
  incense,
  bonus: 5 * (at + 1),
}));

/** Ranks with the same reward, and its factor. */
const places = [
  [1, 1, 1],
  [2, 3, 0.8],
  [4, 10, 0.5],
  [11, 20, 0.3],
  [21, 50, 0.2],
] as const;

/**
 * Scales the first place's reward for each group of ranks. Rounding up keeps small amounts from
 * vanishing: 5 vouchers become 4, 3, 2 and 1 for the lower groups, and 2 vouchers still leave 1 at
 * a share of 0.2. The groups join without gaps up to rank 50, and lower ranks have no row.
 */
const placeRows = (first: readonly Goods[]) =>
  places.map(([min, max, share], at) => ({
    refId: at + 1,
    min,
    max,
    reward: first.map(({ refId, number }) => ({ refId, number: Math.ceil(number * share) })),
  }));

/**
 * Durations are converted to seconds here, so the first caravan's 30 minutes become 1800. A price
 * of 0 yields an empty `consume` instead of a cost of zero diamonds. Config times are in seconds
 * as well: 7200 is the two hours and 600 the ten minutes of the help text. `interceptRatio` is in
 * thousandths, so 300 means the three tenths that a robber gains. Additional interceptions cost 30
 * diamonds more each time: 30, then 60, then 90. Their row ids are the price type times 1000 plus
 * the number of the purchase.
 */
export default {
  functionActOpenRef: [eventButton('Silk_Boss', '骆驼', 510)],

  silkCamelRef: grades.map(([name, minutes, reward, price], at) => ({
    level: at + 1,
    name,
    time: minutes * 60,
    reward,
    consume: price ? [goods(diamonds, price)] : [],
  })),

  silkRecordRef: events.map(([showDetail, detailText], at) => ({ refId: at + 1, showDetail, detailText })),

  silkConfigRef: [
    { key: 'sceneNumber', value: 3 },
    { key: 'walkTimesLimit', value: 3 },
    { key: 'walkTimeRecover', value: 7200 },
    { key: 'protectTime', value: 600 },
    { key: 'interceptTimes', value: 5 },
    { key: 'interceptRatio', value: 300 },
    { key: 'pickUpReward', value: [goods(gold, 10_000), goods(flowers, 5)] },
    { key: 'pickUpAllNeedVip', value: 5 },
    { key: 'pickUpAllTimes', value: 50 },
    { key: 'luckEffect', value: [{ refId: 0, number: 200 }] },
    { key: 'luckHours', value: [12, 14] },
    { key: 'bossTimes', value: 3 },
    {
      key: 'serverDamageReward',
      value: [5, 10, 20, 40, 80, 160].map((millions, at) => ({
        damage: millions * 1_000_000,
        reward: [
          goods(gold, 50_000 * (at + 1)),
          goods(diamonds, 20 * (at + 1)),
          goods(Item.ascensionPill, 20 * (at + 1)),
        ],
      })),
    },
    { key: 'worshipTimes', value: 3 },
    { key: 'worshipOfferings', value: offerings },
    { key: 'worshipBlessings', value: blessings },
  ],

  silkRewardRankRef: placeRows([goods(diamonds, 500), goods(Item.rareVoucher, 5), goods(pendants, 50)]),
  silkInterceptRankRef: placeRows([
    goods(diamonds, 500),
    goods(Item.rareVoucher, 5),
    goods(Item.ascensionPill, 500),
  ]),
  silkBossRankRef: placeRows([
    goods(diamonds, 200),
    goods(Item.rareVoucher, 2),
    goods(Item.ascensionPill, 200),
  ]),

  gamePriceRef: numbers(1, 5).map(time => ({
    refId: eActivityCopyPrice.SILK_INTERCEPT * 1000 + time,
    type: eActivityCopyPrice.SILK_INTERCEPT,
    time,
    cost: [goods(diamonds, 30 * time)],
  })),

  systemDescRef: [
    helpText(
      NormalInfoType.ROAD,
      '丝绸之路',
      '商队自东门启程，西行抵达即得满载货物；品级越高，货物越丰，路途也越长。',
      '运输次数至多三次，每两小时恢复一次。',
      '启程后十分钟内受官军保护，此后他人可拦截；每支商队至多被劫一次，损失一成货物。',
      '每日可免费拦截五次，得手可获对方货物的三成，另可花费元宝加购。',
      '被劫商队会遗落货物，过路者皆可拾取一次。',
      '每日十二时至十四时幸运降临，提升品质时有机会连升两阶。',
      '六品商队可请好友护卫，来犯者须胜过两人之中的强者。',
      '每周一零时结算运输与拦截排行。',
    ),
    helpText(
      NormalInfoType.SILK_GOLD_CAMEL,
      '黄金骆驼',
      '每日二十时至二十一时，黄金骆驼踏上商道，各服君主合力拦截。',
      '每日可拦截三次，每次皆有所得；击倒者另得重赏，随后更强的黄金骆驼登场。',
      '收场时按个人伤害排名、全服累计伤害发放奖励，由驿站送达。',
    ),
    helpText(
      NormalInfoType.SILK_TOWER,
      '大漠祭坛',
      '每日可在日坛、月坛各供奉三次，供品越珍贵，香火越旺。',
      '日坛香火增加商队抵达时的货物，月坛香火增加拦截与拾取所得，众人共享。',
      '香火每周一零时重新点起。',
    ),
    helpText(
      NormalInfoType.SILK_RANK,
      '丝路榜',
      '运输收益、拦截收益按本周所得铜钱排名，每周一零时结算。',
      '黄金骆驼按当日造成的伤害排名，每日二十一时结算。',
      '奖励由驿站送达。',
    ),
  ],
} satisfies Tables;
