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
      /** What he is good at. */
      type: number;
    };
    /** What he gives his hero at a level. */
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
      /** How many others of his name the next level takes. */
      sameNum: number;
      cost: Goods[];
    };
  }
}

export const rules: TableRules = {
  assistantMonsterMessageRef: { id: ['refId', 'level'], refersTo: { refId: 'assistantMonsterRef' } },
  assistantMonsterLevelRef: { id: ['quality', 'type', 'level'] },
};
