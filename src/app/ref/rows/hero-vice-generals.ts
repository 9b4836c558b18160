import type { Goods, GoodsRow, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    assistantMonsterRef: GoodsRow & { camp: number };
    assistantMonsterLevelRef: {
      quality: number;
      type: number;
      level: number;
      sameNum: number;
      cost: Goods[];
    };
    assistantMonsterConfigRef: SettingRow;
  }
}

export const rules: TableRules = {
  assistantMonsterLevelRef: { id: ['quality', 'type', 'level'] },
};
