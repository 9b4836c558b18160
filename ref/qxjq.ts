/*
 * Defines a season pass of thirty levels with free and paid rewards, and the tasks that give
 * points for it. `levelRows` holds one list of levels per season; the season table takes the ids
 * from it and the reward table takes the rows themselves, so the two can't drift apart. The
 * seasons differ in the hero on the paid track. Three task lists, for the day, the week and the
 * season, go through `taskRows` and pay out in `risePoints`.
 */
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import { HeroId } from '#app/enum/hero-id';
import { TaskShowType } from '#app/enum/task';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import type { TaskRow } from '#app/ref/rows/task';
import { numbers } from './shared/curves';
import { eventButton } from './shared/event-button';
import { currency, goods } from './shared/goods';
import { helpText } from './shared/help-text';
import { risePoints } from './shared/qxjq-goods';
import { goalColumns, goalText, type TaskGoal, taskGoals } from './shared/task-goals';

const { gold, diamonds } = Currency;
const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  goldChest,
  campaignChest,
  shardsOf4Stars,
  shardsOf5Stars,
  choiceChest,
  rebirthStone,
  beastPill,
  refiningStone,
} = Item;

/**
 * Number of levels in each season. The hero's level in `paidRewards` is written as 29, so it
 * doesn't move when this number changes.
 */
const levels = 30;

/** Free rewards, which repeat. */
const freeReward = (level: number): Goods =>
  [
    goods(gold, 100_000 + 10_000 * level),
    goods(commonVoucher, 2),
    goods(ascensionPill, 50 + 5 * level),
    goods(goldChest, 5),
    goods(diamonds, 80 + 4 * level),
  ][(level - 1) % 5];

/** The seasons with the hero that each one gives. */
const seasons = [{ hero: HeroId.baiQi }, { hero: HeroId.zhangLiang }, { hero: HeroId.mengTian }];

/**
 * The checks run from the rarest case to the most common, and the first match wins. Each result
 * ends with diamonds, from 110 at level 1 to 400 at level 30.
 */
function paidRewards(level: number, hero: number): Goods[] {
  const jade = goods(diamonds, 100 + 10 * level);
  // Has to come first, because level 29 would otherwise fall through to the ordinary rewards at
  // the end.
  if (level === 29) return [goods(hero, 1), jade];
  // Matches levels 10 and 20, with 2 and 4 stones. The last level is left out here, so level 30
  // goes on to the next check and gets 35 shards.
  if (level % 10 === 0 && level < levels) {
    return [goods(rebirthStone, level / 5), goods(rareVoucher, 5), jade];
  }
  // Left for levels 5, 15, 25 and 30, since 10 and 20 have already returned.
  if (level % 5 === 0) return [goods(shardsOf5Stars, 5 + level), goods(choiceChest, 2), jade];
  const besides = [
    goods(campaignChest, 3),
    goods(beastPill, 20 + level),
    goods(shardsOf4Stars, 10),
    goods(refiningStone, 10 + level),
  ];
  // The rest cycle through four goods by remainder: level 1 gets 21 beast pills, level 4 gets
  // three campaign chests.
  return [besides[level % 4], jade];
}

/**
 * Ids hold the season in the hundreds and the level below: the first season runs from 101 to 130,
 * the third from 301 to 330. That leaves room for at most 99 levels. The formula also gives 300 at
 * level 30, so the separate case for the last level makes a difference just when `levels` changes.
 */
const levelRows = seasons.map(({ hero }, season) =>
  numbers(1, levels).map(
    (level): RefRow<'taskRiseOfHeroRewardRef'> => ({
      id: 100 * (season + 1) + level,
      value: level === levels ? 300 : 150 + 5 * level,
      reward: [freeReward(level)],
      wanghouReward: paidRewards(level, hero),
    }),
  ),
);

/**
 * The last number is the amount of `risePoints` paid for the task, not a limit or an order.
 */
type PassTask = readonly [goal: TaskGoal, target: number, points: number];

/**
 * Ids and sort numbers come from the position, so a task inserted in the middle renumbers those
 * after it. `time` is put before the goal's text, and is empty for the daily list. The goal's
 * columns are spread after `count`, so a column with the same name would replace it.
 */
const taskRows = (list: TaskShowType, time: string, rows: readonly PassTask[]): TaskRow[] =>
  rows.map(([goal, target, points], index) => ({
    taskRefId: list * 1000 + index + 1,
    type: list,
    sort: index + 1,
    name: time + goalText(goal, target),
    desc: time + goalText(goal, target),
    count: target,
    ...goalColumns(goal, target),
    reward: [goods(risePoints, points)],
  }));

/**
 * The daily tasks add up to 135 points, the weekly ones to 600 and those of the season to 1,900.
 * Keep these sums in view when the values of the levels change.
 */
export default {
  functionActOpenRef: [eventButton('qunXiongJueQi', '群雄', 270)],

  sundriesRef: [
    currency(risePoints, 'risePoints', '崛起积分', 4, '积满一级，崛起等级便升一级。赛季结束时清零。'),
  ],

  riseOfHeroRef: levelRows.map((rows, season) => ({
    refId: season + 1,
    rewardIds: rows.map(({ id }) => id),
  })),
  taskRiseOfHeroRewardRef: levelRows.flat(),

  rechargeRef: [{ refId: 1701, key: 'RiseOfHero' }],
  rechargeTypeRef_1701: seasons.map((_season, index) => ({
    refId: 1_701_001 + index,
    round: index + 1,
    goodsId: 'pay_98',
    count: 1,
    reward: [goods(diamonds, 980), goods(rareVoucher, 5), goods(choiceChest, 5), goods(ascensionPill, 500)],
  })),

  taskRef_33: taskRows(TaskShowType.QXJQ_Day, '', [
    [taskGoals.logIn, 1, 20],
    [taskGoals.claimIncome, 2, 20],
    [taskGoals.trainHeroes, 5, 20],
    [taskGoals.drawHeroes, 2, 25],
    [taskGoals.fightInArena, 3, 25],
    [taskGoals.fightInCopies, 2, 25],
  ]),
  taskRef_34: taskRows(TaskShowType.QXJQ_Week, '本周', [
    [taskGoals.logInOnDays, 5, 100],
    [taskGoals.drawHeroes, 30, 100],
    [taskGoals.fightInArena, 20, 120],
    [taskGoals.fightInCopies, 12, 100],
    [taskGoals.fightQuickly, 7, 100],
    [taskGoals.buyInShop, 10, 80],
  ]),
  taskRef_35: taskRows(TaskShowType.QXJQ_Final, '赛季', [
    [taskGoals.logInOnDays, 20, 400],
    [taskGoals.drawHeroes, 150, 400],
    [taskGoals.fightInArena, 60, 300],
    [taskGoals.fightInCopies, 50, 300],
    [taskGoals.donate, 20, 300],
    [taskGoals.forge, 30, 200],
  ]),

  systemDescRef: [
    helpText(
      NormalInfoType.qunxiongjueqishuoming,
      '群雄崛起',
      '完成每日、每周与最终任务可得崛起积分，积满即可提升崛起等级。',
      '每升一级，都有一份奖励以邮件送达；解锁王侯后，每级再加一份。',
      '何时解锁都不迟：已达到的等级，王侯奖励会一并补发。',
      '到达最高等级后，每积满一次积分，仍可再得一次最后一级的奖励。',
      '每个赛季二十八天，赛季结束时等级与积分清零，未领取的任务积分自动计入。',
    ),
  ],
} satisfies Tables;
