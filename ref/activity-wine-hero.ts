/*
 * Supplies an event in weekly periods with two separate ladders of rewards, one for points from
 * daily tasks and one for money paid. The tasks reward the currency `spirit`, whose total is
 * measured against `spiritTiers`, while `rechargeTiers` are written in yuan and converted for
 * their table. According to the help text, both totals start again from zero after each period.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { eventButton } from './shared/event-button';
import { currency, goods } from './shared/goods';
import { helpText } from './shared/help-text';
import { goalColumns, goalText, type TaskGoal, taskGoals } from './shared/task-goals';

const { gold, diamonds } = Currency;
const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  shardsOf4Stars,
  shardsOf5Stars,
  campaignChest,
  rebirthStone,
} = Item;
/**
 * Must be the same in the currency row and in the task rewards, or the tasks would pay out
 * something other than these points.
 */
const spirit = 1500060;
/** `TaskShowType` of its tasks. */
const wineTasks = 25;

/** Daily tasks with their points, 60 in all. */
const tasks: [spirit: number, goal: TaskGoal, target: number][] = [
  [5, taskGoals.logIn, 1],
  [10, taskGoals.fightStages, 5],
  [10, taskGoals.fightQuickly, 2],
  [5, taskGoals.trainHeroes, 5],
  [10, taskGoals.drawFineHeroes, 3],
  [10, taskGoals.fightInArena, 3],
  [5, taskGoals.giveFriendship, 3],
  [5, taskGoals.donate, 1],
];

/**
 * The values are totals for a period. At 60 points a day, seven full days give 420, so the last
 * tier of 360 still allows for one missed day.
 */
const spiritTiers: [value: number, reward: Goods[]][] = [
  [30, [goods(commonVoucher, 5), goods(gold, 200_000)]],
  [60, [goods(diamonds, 100), goods(ascensionPill, 50)]],
  [120, [goods(rareVoucher, 2), goods(commonVoucher, 10)]],
  [180, [goods(shardsOf4Stars, 50), goods(campaignChest, 2)]],
  [240, [goods(diamonds, 300), goods(rareVoucher, 5)]],
  [300, [goods(shardsOf5Stars, 20), goods(ascensionPill, 200)]],
  [360, [goods(shardsOf5Stars, 30), goods(rareVoucher, 10), goods(diamonds, 500)]],
];

/**
 * The amounts are cumulative yuan, and the text shown to players uses them unconverted.
 */
const rechargeTiers: [yuan: number, reward: Goods[]][] = [
  [6, [goods(rareVoucher, 1), goods(commonVoucher, 5)]],
  [30, [goods(rareVoucher, 3), goods(ascensionPill, 50)]],
  [98, [goods(rareVoucher, 6), goods(shardsOf4Stars, 50), goods(ascensionPill, 100)]],
  [198, [goods(rareVoucher, 10), goods(shardsOf5Stars, 20), goods(campaignChest, 5)]],
  [328, [goods(rareVoucher, 15), goods(shardsOf5Stars, 30), goods(diamonds, 688)]],
  [648, [goods(rareVoucher, 30), goods(shardsOf5Stars, 60), goods(rebirthStone, 3), goods(diamonds, 1288)]],
];

/**
 * The task table's name is computed from `wineTasks`; `as const` keeps it a literal type, so that
 * `satisfies` can check the rows against that table. Task ids run from 25,001 to 25,008. Point
 * rewards have the ids 1 to 7 and recharge rewards 101 to 106, which stay apart up to a hundred
 * point tiers. Recharge values are ten times the yuan: 6 becomes 60 and 648 becomes 6480.
 */
export default {
  functionActOpenRef: [eventButton('WineHero', '酒', 230)],

  taskConfigRef: [
    { key: 'boilWineHeroOpenDay', value: 8 },
    { key: 'boilWineHeroPeriod', value: 7 },
  ],

  taskTypeRef: [{ refId: wineTasks, key: 'BoilWineHero' }],

  sundriesRef: [
    {
      ...currency(spirit, 'boilWinePoints', '豪气值', 4, '煮酒论英雄所得。'),
      obtainMethod: [eCARD_FUNCTION_TYPE.WineHero],
    },
  ],

  [`taskRef_${wineTasks}` as const]: tasks.map(([number, goal, target], index) => ({
    taskRefId: wineTasks * 1000 + index + 1,
    type: wineTasks,
    name: goalText(goal, target),
    desc: goalText(goal, target),
    reward: [goods(spirit, number)],
    ...goalColumns(goal, target),
  })),

  // Requests don't distinguish the two kinds of rewards, so their ids must differ.
  taskBoilWineHeroRewardRef: spiritTiers.map(([value, reward], index) => ({ id: index + 1, value, reward })),

  taskBoilWineHeroRechargeRef: rechargeTiers.map(([yuan, reward], index) => ({
    id: index + 101,
    value: yuan * 10,
    reward,
    rewardDesc: `累计充值${yuan}元可领取`,
  })),

  systemDescRef: [
    helpText(
      NormalInfoType.zhujiulunyingxiong,
      '煮酒论英雄',
      '青梅煮酒，共论天下英雄。每期七日，任务每日零点刷新。',
      '完成任务可得豪气值，豪气值达标即可领取豪气奖励。',
      '活动期间累计充值达标，可领取充值奖励。',
      '每期结束时豪气值与累计充值清零，达标未领的奖励将通过邮件发放。',
    ),
  ],
} satisfies Tables;
