import type { AttributeEffect, Goods, GoodsRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    preciousBeadConfigRef: {
      openMonsterStar: number;
      openPlayerLevel: number;
      onceExploreCost: Goods[];
      tenExploreCost: Goods[];
      onceBuyCost: Goods[];
      tenBuyCost: Goods[];
      freeExploreNum: number;
      exploreMaxNum: number;
      exploreChances: { order: number; weight: number }[];
      exploreGuarantee: number;
      smeltFixedAddPercent: number;
      smeltCost: Goods[];
      guardActiveType: number[];
      firstSlotCondition: { num: number };
      secondSlotCondition: { num: number };
      thirdSlotCondition: { num: number };
      fourSlotCondition: { num: number };
      /** Number of extra attributes beside the fixed one, by the bead's order. */
      extraPlaces: number[];
      /** Refund for splitting a bead, by its order. */
      resolveReward: Goods[][];
    };
  }

  interface RefRows {
    preciousBeadRef: GoodsRow & {
      beadOrder: number;
      /** 1 to 4. */
      type: number;
      /** 0 to 10. */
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
      /** 1: fixed, 2: extra. */
      type: number;
      attributeType: number;
      attributeOrder: number;
      /** Class of the heroes that can have it; -1 for all. */
      monsterType: number;
      fixedVal: number;
      randomMinVal: number;
      randomMaxVal: number;
      inheritCost: Goods[];
    };
    preciousBeadGuardRef: {
      name: string;
      /** Total enhancement of a hero's beads that activates the guard. */
      activateEnhanceNum: number;
      extraEffect: AttributeEffect[];
      /** Skills of the four guards: ids of `skillRef`. */
      skill: number[];
    };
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
