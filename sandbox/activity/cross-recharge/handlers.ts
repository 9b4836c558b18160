/*
 * Sets up a payment ranking across servers. A compact list of rank ranges is expanded into one row
 * per rank when the module loads, and `eventRanking` turns these rows into the ranking table, next
 * to the button settings.
 */
import { Currency, Item } from '#app/enum/goods';
import type { Goods } from '#app/ref/row-shapes';
import { goods } from '#ref/shared/goods';
import { type Activities, buttonSettings } from '#sandbox/events/activities';
import { scheduleOf } from '#sandbox/events/calendar';
import { eventRanking, type RankTier } from '#sandbox/events/event-ranking';

const { diamonds } = Currency;
const { rareVoucher, ascensionPill, shardsOf5Stars } = Item;

/** First rank of each range, minimum payments in tenths of a yuan, and rewards. */
const ranks: [from: number, limit: number, ...reward: Goods[]][] = [
  [
    1,
    2000,
    goods(diamonds, 8888),
    goods(shardsOf5Stars, 200),
    goods(rareVoucher, 50),
    goods(ascensionPill, 3000),
  ],
  [
    2,
    1500,
    goods(diamonds, 5888),
    goods(shardsOf5Stars, 150),
    goods(rareVoucher, 30),
    goods(ascensionPill, 2000),
  ],
  [
    3,
    1000,
    goods(diamonds, 3888),
    goods(shardsOf5Stars, 100),
    goods(rareVoucher, 20),
    goods(ascensionPill, 1500),
  ],
  [4, 680, goods(diamonds, 1888), goods(shardsOf5Stars, 50), goods(rareVoucher, 10)],
  [11, 300, goods(diamonds, 888), goods(rareVoucher, 5), goods(ascensionPill, 500)],
  [21, 60, goods(diamonds, 388), goods(ascensionPill, 300)],
];
/**
 * Also ends the last range, which has no upper bound of its own: it covers ranks 21 to 30.
 */
const lastRank = 30;

/** One row per rank. */
const rows = Array.from({ length: lastRank }, (_, index): RankTier => {
  const place = index + 1;
  // Finds the range that a rank belongs to, so `ranks` must be in ascending order and start at 1.
  // Rank 7 skips the ranges from 11 and 21 and gets the one from 4, with a limit of 680 and its
  // three rewards.
  const [, limit, ...reward] = ranks.findLast(([from]) => from <= place)!;
  return { min: place, max: place, limit, reward };
});

export const activities: Activities = {
  crossRecharge: {
    name: '跨服冲榜',
    ...scheduleOf('CrossRechargeRank'),
    // The order matters: clients read the second table as the ranking.
    tables: {
      crossRechargeConfigRef: buttonSettings('CrossRechargeRank', '活动_排行'),
      crossRechargeRankRef: eventRanking(rows, { isForAll: true, daysAfter: 1 }),
    },
  },
};
