import type { AttributeEffect, Goods, GoodsRow, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    gemstoneRef: GoodsRow & {
      gemstoneName: string;
      level: number;
      gemstoneType: number;
      subType: number;
      type: number;
      extraEffect: AttributeEffect[];
    };
    gemstoneSystemRef: {
      type: number;
      level: number;
      number: number;
      cost: Goods[];
      extraEffect: AttributeEffect[];
    };
    gemstoneAttributeRef: {
      refId: number;
      request: number;
      extraEffect: AttributeEffect[];
      skillRefId: number;
    };
    gemstoneConditionRef: { refId: number; condition: Record<number, number> };
    gemstoneConfigRef: SettingRow;
  }
}

export const rules: TableRules = {
  gemstoneSystemRef: { id: ['type', 'level'] },
  gemstoneAttributeRef: { refersTo: { skillRefId: 'skillRef' } },
};
