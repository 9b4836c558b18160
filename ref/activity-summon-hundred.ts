/*
 * Turns a list of goals into the tasks that hand out a hundred common vouchers, and adds their
 * task type and button. The name and the goal columns of a task come from the same goal and
 * target, so the text and the condition agree.
 */
import { Item } from '#app/enum/goods';
import { TaskShowType } from '#app/enum/task';
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';
import { goalColumns, goalText, type TaskGoal, taskGoals } from './shared/task-goals';

/** Tasks with the number of draws that they give, a hundred in all. */
const tasks: readonly (readonly [goal: TaskGoal, target: number, summons: number])[] = [
  [taskGoals.logIn, 1, 5],
  [taskGoals.winStages, 10, 5],
  [taskGoals.reachLevel, 12, 5],
  [taskGoals.fightQuickly, 5, 5],
  [taskGoals.trainHeroes, 50, 5],
  [taskGoals.winStages, 25, 10],
  [taskGoals.fightInArena, 10, 5],
  [taskGoals.logInOnDays, 3, 10],
  [taskGoals.reachPower, 600_000, 10],
  [taskGoals.reachLevel, 25, 10],
  [taskGoals.winStages, 45, 15],
  [taskGoals.logInOnDays, 7, 15],
];

/**
 * Ids follow the order of the list, from 12,001 to 12,012, so inserting a task shifts the ids of
 * those after it. The same goal may occur repeatedly with higher targets, as with 10, 25 and 45
 * stages.
 */
export default {
  functionActOpenRef: [eventButton('SUMMON_HUNDRED', '招募', 110)],
  taskTypeRef: [{ refId: TaskShowType.SummonHundred, key: 'SummonHundred' }],
  taskRef_12: tasks.map(([goal, target, summons], index) => ({
    taskRefId: 12_001 + index,
    type: TaskShowType.SummonHundred,
    name: goalText(goal, target),
    reward: [{ refId: Item.commonVoucher, number: summons }],
    ...goalColumns(goal, target),
  })),
} satisfies Tables;
