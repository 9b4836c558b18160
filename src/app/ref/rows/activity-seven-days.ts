/*
 * Describes two parallel events, a goal and a manoeuvre, each with tasks, a shop and point
 * rewards. Both shops share `DayOffer` and differ only in the name of their id column, which is
 * why the rules name that column for each. The manoeuvre's tasks reuse `TaskRow`, but their day
 * and finish condition are mandatory.
 */
import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';
import type { TaskRow } from './task';

/** An offer for one day of a goal event. */
interface DayOffer {
  days: number;
  type: number;
  typeName: string;
  name: string;
  realPrice: number;
  originalPrice: number;
  reward: Goods[];
}

declare module '../ref-rows' {
  interface RefRows {
    sevenDayGoalTaskRef: {
      sevenDayGoalTaskRefId: number;
      days: number;
      /**
       * An id of goods, not the path of an image.
       */
      daysIcon: number;
      type: number;
      typeName: string;
      name: string;
      finishCondition: { type: string; target: number };
      reward: Goods[];
      /**
       * Optional: a task without it points to no row of `getAwayRef`.
       */
      targetLocation?: number;
    };
    sevenDayGoalShopRef: DayOffer & { sevenDayGoalShopRefId: number };
    sevenDayGoalPointRef: { refId: number; point: number; reward: Goods[] };
    /** Tasks of the seven-day manoeuvre. `signDesc` is their day, 1 to 7. */
    taskRef_36: TaskRow &
      Required<Pick<TaskRow, 'signDesc' | 'finishCondition'>> & {
        daysIcon: number;
        label: number;
        labelName: string;
      };
    sevenDayManeuverShopRef: DayOffer & { sevenDayManeuverShopRefId: number };
    sevenDayManeuverPointRef: { refId: number; point: number; reward: Goods[] };
  }
}

export const rules: TableRules = {
  sevenDayGoalTaskRef: {
    id: ['sevenDayGoalTaskRefId'],
    refersTo: { daysIcon: 'goods', targetLocation: 'getAwayRef' },
  },
  sevenDayGoalShopRef: { id: ['sevenDayGoalShopRefId'] },
  sevenDayManeuverShopRef: { id: ['sevenDayManeuverShopRefId'] },
};
