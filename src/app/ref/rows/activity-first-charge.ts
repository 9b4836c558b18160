import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    /** What each day of a step brings, for the seven days from 1 on. */
    rechargeFirstRewardRef: { refId: number; day: number; reward: Goods[] };
  }
}

export const rules: TableRules = {
  rechargeFirstRewardRef: { id: ['refId', 'day'] },
};
