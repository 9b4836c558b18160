/*
 * Generates the rewards of two sign-in calendars, one for the days of a month and one for twenty
 * days of vouchers, along with chests for cumulative attendance. Both calendars share the same
 * tables and are told apart by type, which also forms the leading part of each refId.
 */
import { WelfareCenterDailySignType } from '#app/enum/daily-sign';
import { Currency, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { numbers } from './shared/curves';
import { goods } from './shared/goods';

const { gold, diamonds, heroExperience, heroSouls } = Currency;
const { commonVoucher, rareVoucher, ascensionPill, shardsOf4Stars, shardsOf5Stars } = Item;

const { signNormal, signSummom } = WelfareCenterDailySignType;

/** Gifts of a week. The amounts grow with each week of the month. */
const week: readonly ((week: number) => Goods)[] = [
  week => goods(gold, 50_000 * week),
  week => goods(commonVoucher, 1 + week),
  week => goods(heroExperience, 30_000 * week),
  week => goods(ascensionPill, 20 * week),
  week => goods(heroSouls, 50 * week),
  week => goods(shardsOf4Stars, 5 * week),
  week => goods(diamonds, 100 * week),
];

/** Vouchers for each of twenty days, a thousand draws in all. Every fifth day gives rare ones. */
const draws = (day: number): Goods => (day % 5 ? goods(commonVoucher, 60) : goods(rareVoucher, 10));

/**
 * The last chest needs 28 days, so it can be reached even in the shortest month.
 */
const monthChests: [days: number, reward: Goods][] = [
  [3, goods(commonVoucher, 5)],
  [7, goods(diamonds, 200)],
  [14, goods(rareVoucher, 3)],
  [21, goods(diamonds, 400)],
  [28, goods(shardsOf5Stars, 50)],
];

/**
 * The last threshold equals the twenty days of this calendar, so it takes full attendance.
 */
const drawChests: [days: number, reward: Goods][] = [
  [2, goods(diamonds, 100)],
  [5, goods(rareVoucher, 2)],
  [10, goods(shardsOf5Stars, 10)],
  [15, goods(rareVoucher, 5)],
  [20, goods(shardsOf5Stars, 50)],
];

/**
 * Ids count from 1 within a type, and the factor 100 leaves room for 99 chests before types would
 * overlap.
 */
const chests = (type: number, all: typeof monthChests) =>
  all.map(([cumulativeAttendance, reward], index) => ({
    refId: type * 100 + index + 1,
    type,
    cumulativeAttendance,
    cumulativeReward: [reward],
  }));

/**
 * The weekday gift comes from the remainder and its size from the week: day 10 is the third gift
 * in week 2, or 60,000 hero experience. Day 31 falls in week 5. The voucher days add up to 16
 * times 60 plus 4 times 10, which is 1000.
 */
export default {
  monthSigninRef: [
    ...numbers(1, 31).map(day => ({
      refId: signNormal * 100 + day,
      type: signNormal,
      reward: [week[(day - 1) % 7](Math.ceil(day / 7))],
    })),
    ...numbers(1, 20).map(day => ({
      refId: signSummom * 100 + day,
      type: signSummom,
      reward: [draws(day)],
    })),
  ],

  monthSigninCumulativeRef: [...chests(signNormal, monthChests), ...chests(signSummom, drawChests)],
} satisfies Tables;
