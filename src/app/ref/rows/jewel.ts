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
      /** How many attributes a bead of each order has room for beside the fixed one. */
      extraPlaces: number[];
      /** What a bead of each order leaves when it is taken apart. */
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
    preciousBeadGuardRef: {
      name: string;
      /** How far the beads of a hero must have been enhanced, all together. */
      activateEnhanceNum: number;
      extraEffect: AttributeEffect[];
      /** What each of the four guards does for a hero: ids of `skillRef`. */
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
