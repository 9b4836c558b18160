/*
 * Turns a list of rank tiers into the reward table of a daily payment ranking, and adds its button
 * and help text. A tier states its ranks, its minimum payment and then its goods.
 */
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { eventButton } from './shared/event-button';
import { goods } from './shared/goods';
import { helpText } from './shared/help-text';

const { diamonds } = Currency;
const { commonVoucher, rareVoucher, ascensionPill, shardsOf5Stars } = Item;

/** Ranks with their minimum payments in yuan. */
const tiers: [first: number, last: number, yuan: number, ...reward: Goods[]][] = [
  [
    1,
    1,
    328,
    goods(diamonds, 1888),
    goods(shardsOf5Stars, 50),
    goods(rareVoucher, 15),
    goods(ascensionPill, 800),
  ],
  [
    2,
    2,
    198,
    goods(diamonds, 1288),
    goods(shardsOf5Stars, 30),
    goods(rareVoucher, 10),
    goods(ascensionPill, 500),
  ],
  [
    3,
    3,
    128,
    goods(diamonds, 888),
    goods(shardsOf5Stars, 20),
    goods(rareVoucher, 6),
    goods(ascensionPill, 300),
  ],
  [4, 10, 68, goods(diamonds, 488), goods(shardsOf5Stars, 10), goods(rareVoucher, 3)],
  [11, 30, 30, goods(diamonds, 188), goods(rareVoucher, 1), goods(ascensionPill, 100)],
  [31, 100, 18, goods(diamonds, 88), goods(commonVoucher, 3)],
];

/**
 * `refId` holds a pair of ranks here, not a single id. The tiers cover ranks 1 to 100 without gaps
 * or overlaps, and a new one should keep it so. The minimum is stored as ten times the yuan: 328
 * becomes 3,280 for the first rank, and 18 becomes 180 for ranks 31 to 100.
 */
export default {
  rechargeRankRef: tiers.map(([first, last, yuan, ...reward]) => ({
    refId: [first, last],
    number: yuan * 10,
    reward,
  })),

  functionActOpenRef: [eventButton('RECHARGE_RANK', '升级', 75)],

  systemDescRef: [
    helpText(
      NormalInfoType.quanminchongbang,
      '全民冲榜',
      '每日按当天的充值金额排名，每个名次都有最低金额。',
      '无人达到最低金额的名次空缺。',
      '名次在零点定下，奖励随信送达。',
    ),
  ],
} satisfies Tables;
