import { WelfareCenterDailySignType } from '#app/enum/daily-sign';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { numbers } from './shared/curves';

const goods = (refId: number) => (number: number) => ({ refId, number });

const [gold, diamonds, heroExperience, heroSouls] = [100001, 100002, 100012, 100019].map(goods);
const [commonVoucher, rareVoucher, ascension] = [200001, 200002, 200003].map(goods);
const [shardsOf4Stars, shardsOf5Stars] = [200007, 200008].map(goods);

const { signNormal, signSummom } = WelfareCenterDailySignType;

/** The gifts of a week, each week more of them. */
const week: readonly ((week: number) => Goods)[] = [
  week => gold(50_000 * week),
  week => commonVoucher(1 + week),
  week => heroExperience(30_000 * week),
  week => ascension(20 * week),
  week => heroSouls(50 * week),
  week => shardsOf4Stars(5 * week),
  week => diamonds(100 * week),
];

/** A thousand draws in twenty days: every fifth day those that bring the best heroes. */
const draws = (day: number): Goods => (day % 5 ? commonVoucher(60) : rareVoucher(10));

const monthChests: [days: number, reward: Goods][] = [
  [3, commonVoucher(5)],
  [7, diamonds(200)],
  [14, rareVoucher(3)],
  [21, diamonds(400)],
  [28, shardsOf5Stars(50)],
];

const drawChests: [days: number, reward: Goods][] = [
  [2, diamonds(100)],
  [5, rareVoucher(2)],
  [10, shardsOf5Stars(10)],
  [15, rareVoucher(5)],
  [20, shardsOf5Stars(50)],
];

const chests = (type: number, all: typeof monthChests) =>
  all.map(([cumulativeAttendance, reward], index) => ({
    refId: type * 100 + index + 1,
    type,
    cumulativeAttendance,
    cumulativeReward: [reward],
  }));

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
