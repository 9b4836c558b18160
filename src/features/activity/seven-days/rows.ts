import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import type { TaskRow } from '#app/ref/rows/task';

/** Points for a finished task or a bought gift. They open chests. */
export const pointsOfStep = 10;

/** Task of a seven-day event. The two events' tables use different names for the same columns. */
export interface DayTask {
  id: number;
  /** 1 to 7. */
  day: number;
  /** Number of the list that shows the task, 1 to 3. */
  list: number;
  listName: string;
  name: string;
  finishCondition: NonNullable<TaskRow['finishCondition']>;
  reward: Goods[];
  targetLocation?: number;
  /** Id of the goods on the button of the day. */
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

/** Gift that is sold on one of the days, once, for diamonds. */
export interface DayGift extends Omit<RefRow<'sevenDayGoalShopRef'>, 'sevenDayGoalShopRefId'> {
  id: number;
}

export function goalGift(row: RefRow<'sevenDayGoalShopRef'>): DayGift {
  return { ...row, id: row.sevenDayGoalShopRefId };
}

export function maneuverGift(row: RefRow<'sevenDayManeuverShopRef'>): DayGift {
  return { ...row, id: row.sevenDayManeuverShopRefId };
}
