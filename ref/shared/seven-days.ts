import type { Goods } from '#app/ref/row-shapes';
import { goalColumns, goalText, type TaskGoal } from './task-goals';

/** One of the three lists of tasks for each day. */
export interface DayList {
  name: string;
  /** Goals with their targets on each of the seven days. 0 skips a day. */
  goals: readonly (readonly [goal: TaskGoal, targets: readonly number[]])[];
  reward(day: number): Goods[];
}

/** A daily offer: price and original price in diamonds, and its goods. */
export type DayOffer = readonly [
  name: string,
  price: number,
  worth: number,
  reward: (day: number) => Goods[],
];

const days = [1, 2, 3, 4, 5, 6, 7];

/** Chests for a number of points. */
export const chestsOf = (chests: readonly (readonly [point: number, ...reward: Goods[]])[]) =>
  chests.map(([point, ...reward], index) => ({ refId: index + 1, point, reward }));

/** @param prizes - goods shown for each day, which its first task gives in addition */
export function tasksOfDays(lists: readonly DayList[], prizes: readonly Goods[]) {
  return days.flatMap(day =>
    lists.flatMap(({ name: listName, goals: series, reward }, at) =>
      series
        .filter(([, targets]) => targets[day - 1])
        .map(([goal, targets], index) => {
          const { finishCondition, targetLocation } = goalColumns(goal, targets[day - 1]);
          const prize = prizes[day - 1];
          return {
            number: day * 100 + (at + 1) * 10 + index + 1,
            day,
            list: at + 1,
            listName,
            name: goalText(goal, targets[day - 1]),
            reward: at + index ? reward(day) : [prize, ...reward(day)],
            finishCondition,
            targetLocation,
            daysIcon: prize.refId,
          };
        }),
    ),
  );
}

export function giftsOfDays(offers: readonly DayOffer[]) {
  return days.flatMap(day =>
    offers.map(([name, realPrice, originalPrice, reward], index) => ({
      number: day * 10 + index + 1,
      days: day,
      type: 4,
      typeName: '礼包',
      name,
      realPrice,
      originalPrice,
      reward: reward(day),
    })),
  );
}
