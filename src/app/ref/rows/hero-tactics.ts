import type { GoodsRow, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    tacticsRef: GoodsRow & { skillId: number[] };
    tacticsConfigRef: SettingRow;
  }
}

export const rules: TableRules = {
  tacticsRef: { refersTo: { skillId: 'skillRef' } },
};
