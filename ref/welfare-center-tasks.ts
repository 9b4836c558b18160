/*
 * Expands four kinds of tasks into seven steps each and adds the rank rewards of the event. The
 * position of a kind ties everything together: it selects the exchange shop whose tokens the tasks
 * pay, and the table that receives the rows. Kinds, exchange shops and the destructured names
 * below must therefore stay in the same order.
 */
import { Currency, Item } from '#app/enum/goods';
import { TaskShowType } from '#app/enum/task';
import type { Tables } from '#app/ref/ref-rows';
import { goalColumns, goalText, type TaskGoal, taskGoals } from './shared/task-goals';
import { exchanges } from './welfare-center-exchange';

const { gold, diamonds, heroExperience, intelligence } = Currency;
const { commonVoucher, rareVoucher, ascensionPill, shardsOf5Stars } = Item;

interface Kind {
  type: TaskShowType;
  name: string;
  desc: string;
  goal: TaskGoal;
  /**
   * Rising targets, each paired by position with an entry of extras. More than seven would leave
   * undefined in a reward.
   */
  steps: number[];
}

/** Kinds of tasks in rotation order. Each runs together with one of the exchange shops. */
const kinds: Kind[] = [
  {
    type: TaskShowType.BattleStage,
    name: '征战先锋',
    desc: '快速作战越多，豪礼越厚',
    goal: taskGoals.fightQuickly,
    steps: [1, 3, 6, 10, 15, 20, 30],
  },
  {
    type: TaskShowType.DianJin,
    name: '点金好礼',
    desc: '点石成金，另有好礼相赠',
    goal: taskGoals.buyGold,
    steps: [2, 5, 10, 20, 35, 50, 80],
  },
  {
    type: TaskShowType.Adventure,
    name: '天缘奇遇',
    desc: '奇遇寻宝所需情报减半',
    goal: taskGoals.startVoyage,
    steps: [2, 5, 10, 20, 35, 50, 80],
  },
  {
    type: TaskShowType.Expedition,
    name: '千里单骑',
    desc: '千里走单骑，过关便有赏',
    goal: taskGoals.fightSoloRide,
    steps: [3, 8, 15, 25, 40, 60, 80],
  },
];

const extras = [
  { refId: gold, number: 50_000 },
  { refId: commonVoucher, number: 5 },
  { refId: ascensionPill, number: 50 },
  { refId: heroExperience, number: 150_000 },
  { refId: diamonds, number: 200 },
  { refId: rareVoucher, number: 3 },
  { refId: shardsOf5Stars, number: 20 },
];

/**
 * The turn is the index passed by map. A kind without an exchange shop at the same index would
 * throw when its token is read.
 */
const tasksOf = (kind: Kind, turn: number) =>
  kind.steps.map((target, step) => {
    const name = goalText(kind.goal, target);
    // Steps give 5, 10 and so on up to 35 tokens, 140 for all seven.
    const tokens = { refId: exchanges[turn].token.refId, number: 5 * (step + 1) };
    return {
      taskRefId: kind.type * 1000 + step + 1,
      type: kind.type,
      name,
      desc: name,
      reward: [tokens, extras[step]],
      ...goalColumns(kind.goal, target),
    };
  });

/**
 * Assigned by position, so reordering the kinds without these names would export tasks to the
 * wrong tables.
 */
const [vanguard, alchemy, adventure, ride] = kinds.map(tasksOf);

/** Ranks with the same reward. */
const places: [min: number, max: number, diamonds: number, shards: number][] = [
  [1, 1, 2000, 100],
  [2, 2, 1500, 60],
  [3, 3, 1200, 50],
  [4, 10, 800, 30],
  [11, 20, 500, 20],
  [21, 50, 300, 10],
];

/**
 * The value 500 is the halved cost that the adventure's description promises. Rare vouchers are a
 * fifth of the shards, rounded up: 100 shards come with 20 vouchers, 10 shards with 2.
 */
export default {
  taskRef_11: adventure,
  taskRef_19: vanguard,
  taskRef_20: alchemy,
  taskRef_21: ride,

  // For voyages, `number` is the discount in thousandths.
  proudGiftTaskRef: kinds.map(({ type, desc }) => ({
    type,
    desc,
    effect: type === TaskShowType.Adventure ? [{ refId: intelligence, number: 500 }] : [],
  })),

  proudGiftConfigRef: places.map(([min, max, gems, shards], index) => ({
    refId: index + 1,
    min,
    max,
    reward: [
      { refId: diamonds, number: gems },
      { refId: shardsOf5Stars, number: shards },
      { refId: rareVoucher, number: Math.ceil(shards / 5) },
    ],
  })),
} satisfies Tables;
