import type { AttributeEffect, Goods, GoodsRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    assistantMonsterConfigRef: {
      unlockMonsterStar: number;
      highLevel: number;
    };
  }

  interface RefRows {
    assistantMonsterRef: GoodsRow & {
      camp: number;
      /** Speciality of the vice general. */
      type: number;
    };
    /** Attributes for his hero at each level. */
    assistantMonsterMessageRef: {
      refId: number;
      level: number;
      effect: AttributeEffect[];
      skillDesc?: string;
      skillEffect?: AttributeEffect[];
    };
    assistantMonsterLevelRef: {
      quality: number;
      type: number;
      level: number;
      /** Number of vice generals of the same name that the next level consumes. */
      sameNum: number;
      cost: Goods[];
    };
  }
}

export const rules: TableRules = {
  assistantMonsterMessageRef: { id: ['refId', 'level'], refersTo: { refId: 'assistantMonsterRef' } },
  assistantMonsterLevelRef: { id: ['quality', 'type', 'level'] },
};
