import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    warRef: { refId: number; order: number; reward: Goods[]; tips: string; icon: string };
  }
}

export const rules: TableRules = {
  warRef: { refersTo: { refId: 'functionOpenRef' } },
};
