/*
 * Builds a training plan in three levels: parts, their labels, and a task for each step of a
 * label. `modules` holds the whole plan, and `labels` flattens it for the two lower tables. The
 * ids come from positions in it, so new entries belong at the end: one in the middle renumbers
 * those after it.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { goalColumns, goalText, type TaskGoal, taskGoals } from './shared/task-goals';

const { commonVoucher, ascensionPill } = Item;
/**
 * Function numbers to which the hero goals lead, not lists of heroes or stars.
 */
const { WUJIANGLIEBIAO: heroes, heroStars: stars } = eCARD_FUNCTION_TYPE;

/** Number of heroes that have to reach a step. */
const team = 5;
/**
 * A goal for the whole team, in which the step is the condition and not the count. The word `step`
 * is only a marker, replaced when the task rows are made: step 40 of the hero levels becomes
 * condition 40 with target 5.
 */
const ofTeam = (text: string, type: string, jumpId: number): TaskGoal => ({
  text,
  type,
  jumpId,
  condition: 'step',
});

type Label = [name: string, goal: TaskGoal, steps: number[]];

/** The parts of the training with their steps. */
const modules: Record<string, Label[]> = {
  武将: [
    [
      '武将等级',
      ofTeam('五名武将升至#级', 'heroesOfLevel', heroes),
      [5, 10, 20, 30, 40, 60, 80, 100, 150, 200],
    ],
    ['武将星级', ofTeam('五名武将升至#星', 'heroesOfStar', stars), [4, 5, 6, 7, 8, 9, 10]],
    ['武将进阶', ofTeam('五名武将进阶#次', 'heroesOfRank', heroes), [1, 2, 3, 4, 5, 6]],
    ['招贤纳士', taskGoals.drawHeroes, [5, 20, 50, 100, 200, 400]],
  ],
  装备: [
    ['装备打造', taskGoals.forge, [3, 10, 30, 60, 100]],
    ['装备升品', taskGoals.improveGear, [1, 5, 10, 20, 50]],
  ],
  神兽: [
    ['神兽培养', taskGoals.trainBeast, [5, 20, 50, 100, 200]],
    ['神兽精炼', taskGoals.refineBeast, [1, 4, 10, 20]],
  ],
  征战: [
    ['征战天下', taskGoals.winStages, [5, 15, 25, 40, 60, 80, 100]],
    ['兵贵神速', taskGoals.fightQuickly, [2, 5, 15, 40, 100]],
    ['安营扎寨', taskGoals.claimIncome, [3, 10, 30, 80, 200]],
  ],
  副本: [
    ['日常副本', taskGoals.fightInCopies, [3, 15, 40, 100, 200]],
    ['通天塔', taskGoals.climbTower, [5, 20, 50, 100, 200]],
  ],
  联盟: [
    ['联盟捐献', taskGoals.donate, [1, 7, 20, 50, 100]],
    ['联盟敌将', taskGoals.fightGuildEnemy, [1, 5, 20, 50, 100]],
  ],
  争霸: [
    ['擂台争锋', taskGoals.fightInArena, [5, 20, 50, 100, 300]],
    ['夺宝奇兵', taskGoals.hunt, [3, 15, 40, 100]],
  ],
};

/** Rewards increase with each step. */
const stepReward = (step: number): Goods[] => [
  { refId: Currency.diamonds, number: 20 + step * 20 },
  { refId: ascensionPill, number: 30 * (step + 1) },
  ...(step % 3 === 2 ? [{ refId: commonVoucher, number: step }] : []),
];

/**
 * The second label of the third part is 3 * 100 + 1 + 1 = 302, and its first task 302,001. This
 * leaves room for 99 labels in a part.
 */
const labelId = (part: number, label: number): number => (part + 1) * 100 + label + 1;

const labels = Object.values(modules).flatMap((labels, part) =>
  labels.map((label, at) => [labelId(part, at), ...label] as const),
);

/**
 * `labels` and the first table walk through `modules` in the same order, so a part lists exactly
 * the ids of its labels. Rewards depend on the position of a step, not on its value: the third one
 * gives 60 diamonds, 90 pills and 2 vouchers.
 */
export default {
  advancedTargetModelRef: Object.entries(modules).map(([name, labels], part) => ({
    modelRefId: part + 1,
    name,
    labelRefId: labels.map((_label, at) => labelId(part, at)),
  })),

  advancedTargetLabelRef: labels.map(([labelRefId, typeName]) => ({ labelRefId, typeName })),

  advancedTargetTaskRef: labels.flatMap(([labelRefId, _name, goal, steps]) =>
    steps.map((step, index) => ({
      advancedTargetTaskRefId: labelRefId * 1000 + index + 1,
      labelRefId,
      name: goalText(goal, step),
      reward: stepReward(index),
      ...(goal.condition === 'step'
        ? goalColumns({ ...goal, condition: step }, team)
        : goalColumns(goal, step)),
    })),
  ),
} satisfies Tables;
