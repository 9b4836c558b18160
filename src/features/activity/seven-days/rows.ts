import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import type { TaskRow } from '#app/ref/rows/task';

/** How many points a task or a gift brings. They open chests. */
export const pointsOfStep = 10;

/** A task of an event of seven days. The tables of the two events call the same things by different names. */
export interface DayTask {
  id: number;
  /** 1 to 7. */
  day: number;
  /** 1 to 3: the tasks of a day stand in as many lists. */
  list: number;
  listName: string;
  name: string;
  finishCondition: NonNullable<TaskRow['finishCondition']>;
  reward: Goods[];
  targetLocation?: number;
  /** The goods that the key of the day shows. */
  icon: number;
}

export function goalTask(row: RefRow<'sevenDayGoalTaskRef'>): DayTask {
  const { sevenDayGoalTaskRefId: id, days: day, type: list, typeName: listName, daysIcon: icon } = row;
  return { ...row, id, day, list, listName, icon };
}

export function maneuverTask(row: RefRow<'taskRef_36'>): DayTask {
  const { taskRefId: id, signDesc, label: list, labelName: listName, daysIcon: icon } = row;
  return { ...row, id, day: Number(signDesc), list, listName, icon };
}

/** A gift that is sold on one of the days, once, for diamonds. */
export interface DayGift extends Omit<RefRow<'sevenDayGoalShopRef'>, 'sevenDayGoalShopRefId'> {
  id: number;
}

export function goalGift(row: RefRow<'sevenDayGoalShopRef'>): DayGift {
  return { ...row, id: row.sevenDayGoalShopRefId };
}

export function maneuverGift(row: RefRow<'sevenDayManeuverShopRef'>): DayGift {
  return { ...row, id: row.sevenDayManeuverShopRefId };
}
