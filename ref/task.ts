/*
 * Defines daily tasks, the chests that their points open, and achievements with rising steps.
 * Goals come from the shared `taskGoals`; `goalText` and `goalColumns` turn a goal and its target
 * into the description and the columns of a row. Daily tasks and achievements share this scheme
 * but have separate ranges of ids, both derived from positions in the lists. Reordering a list
 * therefore gives its tasks other ids.
 */
import { Currency, Item } from '#app/enum/goods';
import { TaskShowType } from '#app/enum/task';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { chapters, stagesInChapter } from './shared/chapters';
import { goods } from './shared/goods';
import { goalColumns, goalText, type TaskGoal, taskGoals } from './shared/task-goals';

/**
 * `activityPoints` connects the daily tasks with the chests: tasks pay them out as a reward, and
 * `needActive` asks for them.
 */
const { gold, diamonds, heroExperience, activityPoints } = Currency;
const { commonVoucher, rareVoucher, ascensionPill } = Item;

// ---- Daily tasks

/** Tasks that new players can do are enough for all chests. Features that unlock later add more. */
const daily: [points: number, name: string, goal: TaskGoal, target: number, reward: Goods][] = [
  [15, '囤积粮秣', taskGoals.claimIncome, 2, goods(gold, 20_000)],
  [15, '兵贵神速', taskGoals.fightQuickly, 1, goods(ascensionPill, 20)],
  [20, '沙场点兵', taskGoals.fightStages, 3, goods(diamonds, 20)],
  [15, '厉兵秣马', taskGoals.trainHeroes, 10, goods(heroExperience, 20_000)],
  [20, '求贤若渴', taskGoals.drawHeroes, 1, goods(commonVoucher, 1)],
  [15, '论功行赏', taskGoals.claimOnlineReward, 2, goods(gold, 20_000)],
  [10, '礼尚往来', taskGoals.giveFriendship, 1, goods(diamonds, 20)],
  [10, '点石成金', taskGoals.buyGold, 1, goods(gold, 50_000)],
  [10, '采办军需', taskGoals.buyInShop, 1, goods(diamonds, 10)],
  [15, '擂台争锋', taskGoals.fightInArena, 3, goods(diamonds, 20)],
  [10, '百炼成钢', taskGoals.forge, 1, goods(ascensionPill, 20)],
  [15, '分兵略地', taskGoals.fightInCopies, 2, goods(heroExperience, 50_000)],
  [10, '登高望远', taskGoals.climbTower, 1, goods(ascensionPill, 20)],
  [10, '同舟共济', taskGoals.donate, 1, goods(diamonds, 20)],
  [10, '探囊取物', taskGoals.hunt, 1, goods(gold, 50_000)],
];

/**
 * Points needed, then the content of the chest. The first six daily tasks add up to 15 + 15 + 20 +
 * 15 + 20 + 15 = 100, just enough for the last chest; all tasks together give 200. Lowering the
 * points of an early task breaks this for players who have nothing else to do yet.
 */
const chests: [points: number, ...reward: Goods[]][] = [
  [25, goods(gold, 50_000), goods(commonVoucher, 1)],
  [50, goods(heroExperience, 50_000), goods(ascensionPill, 50)],
  [75, goods(diamonds, 50), goods(commonVoucher, 2)],
  [100, goods(diamonds, 100), goods(rareVoucher, 1)],
];

// ---- Achievements

const allStages = chapters.length * stagesInChapter;

/** Each step appears after the previous one is claimed. */
const achievements: [name: string, goal: TaskGoal, steps: number[]][] = [
  ['所向披靡', taskGoals.winStages, [5, 10, 20, 30, 45, 60, 80, 100, 120, 150, 180, 210, allStages]],
  ['位极人臣', taskGoals.reachLevel, [5, 10, 15, 20, 30, 40, 50, 60, 80, 100]],
  ['兵强马壮', taskGoals.reachPower, [10, 20, 50, 100, 200, 300, 500, 1000].map(times => times * 10_000)],
  ['万夫莫敌', taskGoals.bestHeroLevel, [10, 20, 40, 60, 80, 100, 130, 160, 200]],
  ['将星闪耀', taskGoals.bestHeroStar, [6, 7, 8, 9, 10]],
  ['群贤毕至', taskGoals.drawHeroes, [10, 30, 60, 100, 200, 500, 1000]],
  ['持之以恒', taskGoals.logInOnDays, [2, 3, 5, 7, 14, 21, 30, 60, 100]],
  ['疾如旋踵', taskGoals.fightQuickly, [3, 10, 30, 60, 100, 200]],
  ['擂台常客', taskGoals.fightInArena, [5, 20, 50, 100, 200, 500]],
  ['聚沙成塔', taskGoals.buyGold, [5, 20, 50, 100, 200]],
  ['巧夺天工', taskGoals.forge, [5, 20, 50, 100, 200]],
  ['众志成城', taskGoals.donate, [3, 10, 30, 60, 100, 200]],
];

/** Rewards increase with each step. */
const stepReward = (step: number): Goods[] => [
  goods(diamonds, 30 + step * 20),
  step % 2 ? goods(ascensionPill, 50 * step) : goods(commonVoucher, 1 + step),
];

/**
 * Each series of achievements has a block of 20 ids: the first uses 1001 to 1013, the second
 * starts at 1021. A series with more than 20 steps would run into the next one, and a 51st series
 * into the daily tasks at 2001. Rewards alternate by step: 30 diamonds with 1 voucher, 50 with 50
 * pills, 70 with 3 vouchers.
 */
export default {
  taskRef_1: achievements.flatMap(([name, goal, steps], series) =>
    steps.map((target, step) => ({
      taskRefId: 1001 + series * 20 + step,
      type: TaskShowType.Achievement,
      name,
      desc: goalText(goal, target),
      reward: stepReward(step),
      ...goalColumns(goal, target),
    })),
  ),

  taskRef_2: daily.map(([points, name, goal, target, reward], index) => ({
    taskRefId: 2001 + index,
    type: TaskShowType.Daily,
    name,
    desc: goalText(goal, target),
    reward: [goods(activityPoints, points), reward],
    ...goalColumns(goal, target),
  })),

  activeRewardRef: chests.map(([points, ...reward], index) => ({
    activeRewardRefId: index + 1,
    needActive: [goods(activityPoints, points)],
    reward,
  })),
} satisfies Tables;
