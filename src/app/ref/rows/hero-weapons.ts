import type { GoodsRow, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    immortalsRef: GoodsRow & { skill: number[] };
    immortalsConfigRef: SettingRow;
  }
}

export const rules: TableRules = {
  immortalsRef: { refersTo: { skill: 'skillRef' } },
};
