/*
 * Adds `shanceRef`, whose rows have no numeric id. The rules identify them by `desc`, so each
 * description must be unique.
 */
import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';
import type { TaskRow } from './task';

declare module '../ref-rows' {
  interface RefRows {
    shanceRef: {
      desc: string;
      icon: string;
      reward: Goods[];
      finishCondition: NonNullable<TaskRow['finishCondition']>;
    };
  }
}

export const rules: TableRules = {
  shanceRef: { id: ['desc'] },
};
