import type { Goods, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    ladderConfigRef: SettingRow;
    /** The contests in the hub; `icon` is the picture of each. */
    warRef: { refId: number; order: number; reward: Goods[]; tips: string; icon: string };
  }
}

export const rules: TableRules = {
  warRef: { refersTo: { refId: 'functionOpenRef' } },
};
