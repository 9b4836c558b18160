/*
 * Builds the weekly pass of the city war: its levels with rewards, the points each level takes,
 * and two lists of tasks that pay these points. Completed tasks give `points`, levels are tasks
 * themselves with the condition `cityPassLevel`, and `pass` receives the same `levels` that fill
 * `taskRef_54`.
 */
import { TaskType } from '#app/enum/campaign';
import { Currency, Item } from '#app/enum/goods';
import { RechargeType } from '#app/enum/recharge';
import { BuyLimit } from '#app/enum/shop';
import type { Tables } from '#app/ref/ref-rows';
import type { TaskRow } from '#app/ref/rows/task';
import { warGoods } from './shared/capture-city-goods';
import { numbers } from './shared/curves';
import { goods } from './shared/goods';
import { pass, passTasks } from './shared/pass';

const { stones, tea, medicine, merit, points } = warGoods;
const { diamonds } = Currency;
const { rareVoucher, ascensionPill, shardsOf5Stars } = Item;

const highestLevel = 15;

/** Free rewards, which repeat. */
const freeRewards = [
  goods(stones, 20),
  goods(merit, 100),
  goods(tea, 2),
  goods(diamonds, 50),
  goods(medicine, 2),
];

/**
 * Free rewards repeat after five levels, so levels 1, 6 and 11 give stones. Paid ones swap pills
 * for shards at each fifth level and merit for vouchers at each third. `level / 3` is whole
 * because that branch is reached only for multiples of 3: one voucher at level 3, five at level
 * 15.
 */
const levels = passTasks(
  TaskType.CityPoint,
  numbers(1, highestLevel).map(level => ({
    name: `战令达到${level}级`,
    finishCondition: { type: 'cityPassLevel', target: level },
    reward: [freeRewards[(level - 1) % freeRewards.length]],
    highReward: [
      goods(diamonds, 60 + 10 * level),
      level % 5 ? goods(ascensionPill, 20 + 5 * level) : goods(shardsOf5Stars, 2 * level),
      level % 3 ? goods(merit, 100 + 20 * level) : goods(rareVoucher, level / 3),
    ],
  })),
);

type PassTask = readonly [desc: string, type: string, target: number, points: number];

const taskRows = (list: TaskType, rows: readonly PassTask[]): TaskRow[] =>
  passTasks(
    list,
    rows.map(([desc, type, target, reward]) => ({
      name: desc,
      desc,
      count: target,
      finishCondition: { type, target },
      reward: [goods(points, reward)],
    })),
  );

/**
 * Both task lists use these condition types, so they count the same actions and differ in targets
 * and points.
 */
const march = 'CmdCityMarchToCSReqMsg';
const build = 'CmdCityWallCSReqMsg';
const win = 'cityVictories';
const capture = 'citiesTaken';

const weekPass = pass({
  type: 3001,
  key: RechargeType.cityPoint,
  price: 68,
  reward: [goods(diamonds, 680), goods(merit, 1000), goods(stones, 50), goods(tea, 5), goods(medicine, 5)],
  tasks: levels,
});

/**
 * The points start with a row for level 0, which has no reward: 100 there, 250 at level 15. The
 * first task list yields 150 points in total, the second 650. `buyType` has to follow the spread
 * so that the weekly limit replaces any value in the offer.
 */
export default {
  cityPointLevelRef: numbers(0, highestLevel).map(level => ({ level, point: 100 + 10 * level })),

  taskRef_52: taskRows(TaskType.CityPointTask, [
    ['派遣部队出征', march, 3, 30],
    ['修建城墙', build, 3, 30],
    ['战胜敌军', win, 3, 40],
    ['攻下城池', capture, 1, 50],
  ]),
  taskRef_53: taskRows(TaskType.CityPointWeekTask, [
    ['派遣部队出征', march, 20, 100],
    ['修建城墙', build, 20, 100],
    ['战胜敌军', win, 20, 150],
    ['攻下城池', capture, 5, 200],
    ['充值或使用代金券', 'recharge', 300, 100],
  ]),
  taskRef_54: levels,

  rechargeRef: [weekPass.kind],
  rechargeTypeRef_3001: [{ ...weekPass.offer, buyType: BuyLimit.weekly }],
} satisfies Tables;
