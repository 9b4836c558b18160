import type { AttributeEffect, Goods, GoodsRow, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    preciousBeadRef: GoodsRow & {
      beadOrder: number;
      /** 1 to 4. */
      type: number;
      enhanceStage: number;
      beadCost: { order: number; num: number; sameType: number }[];
      itemCost: Goods[];
      enhanceNextRefId?: number;
      enhanceAddFixedVal: number;
      smeltNextRefId?: number;
      fixedAttributeRefId: number;
      compoundNextRefId?: number;
      compoundCost: Goods[];
    };
    preciousBeadAttributeRef: {
      refId: number;
      name: string;
      /** 1 fixed, 2 extra. */
      type: number;
      attributeType: number;
      attributeOrder: number;
      /** The class of the heroes that it is for, -1 for all. */
      monsterType: number;
      fixedVal: number;
      randomMinVal: number;
      randomMaxVal: number;
      inheritCost: Goods[];
    };
    preciousBeadGuardRef: { name: string; activateEnhanceNum: number; extraEffect: AttributeEffect[] };
    preciousBeadConfigRef: SettingRow;
  }
}

export const rules: TableRules = {
  preciousBeadRef: {
    refersTo: {
      enhanceNextRefId: 'preciousBeadRef',
      smeltNextRefId: 'preciousBeadRef',
      compoundNextRefId: 'preciousBeadRef',
      fixedAttributeRefId: 'preciousBeadAttributeRef',
    },
  },
  preciousBeadGuardRef: { id: ['name'] },
};
