import type { AttributeEffect, Goods, GoodsRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    catillaConfigRef: {
      /** The place for a random attribute that a level opens. */
      randPropsInfo: Record<number, number>;
      /** From where to where such attributes go. */
      randPropsRange: Record<number, [number, number]>;
      refineCost: Goods[];
      /** What taking one apart gives beyond what its levels have cost, by its quality. */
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
