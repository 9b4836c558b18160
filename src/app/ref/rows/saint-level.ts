/*
 * Types the saints, their levels and their castes. A `saintRef` row is the parent: level and caste
 * rows carry its `refId` and add their own step to form a key.
 */
import type { AttributeEffect, Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    saintConfigRef: {
      /** Amount of one god power that is exchanged for one of another. */
      saintScale: number;
      saintChangeItemRefId: number[];
      saintLevelResetting: Goods[];
    };
  }

  interface RefRows {
    saintRef: {
      refId: number;
      camp: number;
      name: string;
      bgImg: string;
      story: string;
      openNeed: Goods[];
    };
    /**
     * One row for a saint at a level: `refId` 2 with levels 1 and 2 gives two rows, so `refId`
     * alone doesn't find one.
     */
    saintLevelRef: {
      refId: number;
      level: number;
      cost: Goods[];
      needExp: number;
      rewardExp: number;
      basicEffect: AttributeEffect[];
      expBasicEffect: AttributeEffect[];
    };
    /**
     * The key is `refId` with `caste`; `level` and `levelLimit` are plain columns and may repeat.
     */
    saintCasteRef: {
      refId: number;
      caste: number;
      level: number;
      levelLimit: number;
      cost: Goods[];
      effect: AttributeEffect[];
    };
  }
}

export const rules: TableRules = {
  saintLevelRef: { id: ['refId', 'level'], refersTo: { refId: 'saintRef' } },
  saintCasteRef: { id: ['refId', 'caste'], refersTo: { refId: 'saintRef' } },
};
