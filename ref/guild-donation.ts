/*
 * Turns two short lists into the tables for guild donations, together with the currencies they pay
 * and the help text. Each offering becomes a row with its price and reward, each chest a row with
 * the amount it needs. Row ids come from list positions, so inserting or reordering entries
 * renumbers the rows.
 */
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { currency } from './shared/goods';
import { guildGoods } from './shared/guild-goods';
import { helpText } from './shared/help-text';

const { merit, prestige, experience } = guildGoods;
const { gold, diamonds } = Currency;

/** Goods to donate, with a factor for the reward. */
const offerings = [
  { refId: gold, number: 50_000, worth: 1 },
  { refId: diamonds, number: 50, worth: 2 },
  { refId: diamonds, number: 200, worth: 5 },
];

/**
 * Goods are keyed by id, so an id can occur only once per chest. Object keys are strings, hence
 * the conversion with `Number` below.
 */
const chests = [
  { need: 100, reward: { [gold]: 30_000, [merit]: 30 } },
  { need: 300, reward: { [diamonds]: 20, [merit]: 60 } },
  { need: 600, reward: { [diamonds]: 40, [merit]: 100, [Item.commonVoucher]: 1 } },
];

/**
 * `worth` scales all three rewards alike: 200 diamonds with a factor of 5 give 500 merit, 300
 * prestige and 400 experience.
 */
export default {
  sundriesRef: [
    currency(prestige, 'guildPrestige', '联盟声望', 3, '盟友为联盟出力，联盟声望随之而起。'),
    currency(experience, 'guildExp', '联盟经验', 3, '积满即可提升联盟等级。'),
  ],

  guildContributionRef: offerings.map(({ refId, number, worth }, index) => ({
    refId: index + 1,
    cost: [{ refId, number }],
    reward: [
      { refId: merit, number: 100 * worth },
      { refId: prestige, number: 60 * worth },
      { refId: experience, number: 80 * worth },
    ],
  })),

  guildDonateRewardRef: chests.map(({ need, reward }, index) => ({
    refId: index + 1,
    need,
    reward: Object.entries(reward).map(([refId, number]) => ({ refId: Number(refId), number })),
  })),

  guildConfigRef: [{ key: 'guildContributionMax', value: 1 }],

  systemDescRef: [
    helpText(
      NormalInfoType.lianmengjuanxianshuoming,
      '联盟捐献',
      '每日可从三种捐献中择一，0点刷新。',
      '捐献可得联盟贡献，并为联盟增加声望与经验；经验积满，联盟升级，可容纳更多盟友。',
      '全盟今日声望达到要求，每位盟友都可开启对应宝箱，每日各一次。',
    ),
  ],
} satisfies Tables;
