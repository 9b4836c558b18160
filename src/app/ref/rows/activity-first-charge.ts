import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    /** Rewards for each day from 1 to 7 after a first charge. */
    rechargeFirstRewardRef: { refId: number; day: number; reward: Goods[] };
  }
}

export const rules: TableRules = {
  rechargeFirstRewardRef: { id: ['refId', 'day'] },
};
