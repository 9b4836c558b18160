import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    shanceRef: { desc: string; icon: string; reward: Goods[] };
  }
}

export const rules: TableRules = {
  shanceRef: { id: ['desc'] },
};
