import type { Goods } from '#app/ref/row-shapes';
import { asks, type Deed, wordsOf } from './deeds';

/** One of the three lists that each day has. */
export interface DayList {
  name: string;
  /** What it asks for on each of the seven days, 0 where it doesn't. */
  asks: readonly (readonly [deed: Deed, targets: readonly number[]])[];
  reward(day: number): Goods[];
}

/** A gift that each day has: what it costs and seems to be worth, in diamonds, and what it brings. */
export type DayOffer = readonly [
  name: string,
  price: number,
  worth: number,
  reward: (day: number) => Goods[],
];

const days = [1, 2, 3, 4, 5, 6, 7];

/** Points from so many on open a chest. */
export const chestsOf = (chests: readonly (readonly [point: number, ...reward: Goods[]])[]) =>
  chests.map(([point, ...reward], index) => ({ refId: index + 1, point, reward }));

/** @param prizes - what each day promises above its fort. Its first task brings that, too. */
export function tasksOfDays(lists: readonly DayList[], prizes: readonly Goods[]) {
  return days.flatMap(day =>
    lists.flatMap(({ name: listName, asks: series, reward }, at) =>
      series
        .filter(([, targets]) => targets[day - 1])
        .map(([deed, targets], index) => {
          const { finishCondition, targetLocation } = asks(deed, targets[day - 1]);
          const prize = prizes[day - 1];
          return {
            number: day * 100 + (at + 1) * 10 + index + 1,
            day,
            list: at + 1,
            listName,
            name: wordsOf(deed, targets[day - 1]),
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
