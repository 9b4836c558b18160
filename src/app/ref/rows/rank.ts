import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    rankConfigRef: {
      type: number;
      name: string;
      img: string;
      /** Label of the value that determines the ranks. */
      unit: string;
    };
    /** `target` is the value that a player must reach. */
    [rewards: `rankRewardRef_${number}`]: { id: number; target: number; desc: string; reward: Goods[] };
  }
}

export const rules: TableRules = {
  rankConfigRef: { id: ['type'] },
};
