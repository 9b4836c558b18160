import type { Goods, GoodsRow, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    tacticsRef: GoodsRow & { skillId: number[] };
    tacticsConfigRef: SettingRow;
    /** What raises a book that a hero has learnt, from this level on. */
    tacticsLevelRef: { quality: number; level: number; cost: Goods[] };
  }
}

export const rules: TableRules = {
  tacticsLevelRef: { id: ['quality', 'level'] },
  tacticsRef: { refersTo: { skillId: 'skillRef' } },
};
