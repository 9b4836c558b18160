import type { AttributeEffect, Goods, GoodsRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    catillaConfigRef: {
      /** Slot of the random attribute that each level unlocks. */
      randPropsInfo: Record<number, number>;
      /** Minimum and maximum of random attributes. */
      randPropsRange: Record<number, [number, number]>;
      refineCost: Goods[];
      /** Refund for splitting a tally by quality, in addition to the cost of its levels. */
      splitReward: Record<number, Goods[]>;
      heroStarLimit: number;
    };
  }

  interface RefRows {
    catillaRef: GoodsRow & { baseEffect: AttributeEffect[] };
    catillaIntensifyRef: {
      intensify: number;
      quality: number;
      baseEffect: AttributeEffect[];
      cost: Goods[];
    };
    catillaQualityRef: { refId: number; intensify: number; refine: number };
  }
}

export const rules: TableRules = {
  catillaRef: { refersTo: { quality: 'catillaQualityRef' } },
  catillaIntensifyRef: { id: ['intensify', 'quality'] },
};
