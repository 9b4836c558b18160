/*
 * Derives the guild's activity levels and daily tasks from two short lists. Finished tasks pay
 * activity points, the same goods in which the levels state their cost, so the points per task and
 * the cost per level have to be balanced together. The tasks' texts and conditions both come from
 * the shared goals, which keeps them in agreement.
 */
import { AttributeType } from '#app/enum/fight';
import { Currency } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { numbers } from './shared/curves';
import { currency } from './shared/goods';
import { guildGoods } from './shared/guild-goods';
import { goalColumns, goalText, type TaskGoal, taskGoals } from './shared/task-goals';

const { activity, merit } = guildGoods;
const { gold, diamonds } = Currency;
const highestLevel = 30;

/** Bonuses of the highest level in percent. */
const most = [
  [AttributeType.atk, 12],
  [AttributeType.maxHp, 12],
  [AttributeType.def, 9],
] as const;

/** Daily tasks, which give 100 points in all. */
const tasks: [goal: TaskGoal, target: number, points: number, goods: number, amount: number][] = [
  [taskGoals.donate, 1, 25, gold, 20_000],
  [taskGoals.fightGuildEnemy, 2, 25, diamonds, 10],
  [taskGoals.fightInArena, 3, 15, gold, 20_000],
  [taskGoals.giveFriendship, 3, 10, gold, 20_000],
  [taskGoals.fightQuickly, 1, 10, gold, 20_000],
  [taskGoals.drawHeroes, 2, 15, diamonds, 10],
];

/**
 * Bonuses grow evenly from 0 at level 0, in hundredths of a percent: 12 percent becomes 1200 at
 * level 30, and level 15 gives 450 for defence. The cost starts at 50, rises by 20 per level and
 * stays at 600 from level 28.
 */
export default {
  sundriesRef: [currency(activity, 'guildActivePoint', '联盟活跃', 3, '完成联盟任务所得，每周一重新累积。')],

  guildActiveRef: numbers(0, highestLevel).map(refId => ({
    refId,
    effect: most.map(([type, percent]) => ({
      type,
      addValue: Math.round((percent * 100 * refId) / highestLevel),
    })),
    cost: [{ refId: activity, number: Math.min(50 + 20 * refId, 600) }],
  })),

  guildTaskRef: tasks.map(([goal, target, points, refId, number], index) => {
    const { finishCondition, targetLocation } = goalColumns(goal, target);
    // Ids follow the order of the list, so new tasks belong at its end. The points are paid twice,
    // as activity and as merit.
    return {
      taskRefId: 3_030_001 + index,
      desc: goalText(goal, target),
      finishCondition,
      targetLocation,
      reward: [
        { refId: activity, number: points },
        { refId: merit, number: points },
        { refId, number },
      ],
    };
  }),
} satisfies Tables;
