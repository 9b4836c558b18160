/*
 * Types the recharge activity: its tab texts go into `Settings`, its reward tables into `RefRows`.
 * Only the daily and total tables have a key column, `number`, which `rules` declares.
 */
import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    rechargeActivityConfigRef: {
      tabNames: string[];
      tabDesc: string[];
    };
  }

  interface RefRows {
    /**
     * `number` must be unique within its table, but the daily and the total table may both have a
     * row 7.
     */
    rechargeActivityDailyRef: { number: number; reward: Goods[] };
    rechargeActivityTotalRef: { number: number; reward: Goods[] };
    rechargeActivityCommentRef: { reward: Goods[] };
    rechargeActivityDialyMatchRef: { reward: Goods[] };
    rechargeActivityServerOpenRef: { reward: Goods[] };
  }
}

export const rules: TableRules = {
  rechargeActivityDailyRef: { id: ['number'] },
  rechargeActivityTotalRef: { id: ['number'] },
};
