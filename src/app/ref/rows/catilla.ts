import type { AttributeEffect, Goods, GoodsRow, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    catillaRef: GoodsRow & { baseEffect: AttributeEffect[] };
    catillaIntensifyRef: {
      intensify: number;
      quality: number;
      baseEffect: AttributeEffect[];
      cost: Goods[];
    };
    catillaQualityRef: { refId: number; intensify: number; refine: number };
    catillaConfigRef: SettingRow;
  }
}

export const rules: TableRules = {
  catillaRef: { refersTo: { quality: 'catillaQualityRef' } },
  catillaIntensifyRef: { id: ['intensify', 'quality'] },
};
