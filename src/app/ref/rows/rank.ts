import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    rankConfigRef: {
      type: number;
      name: string;
      img: string;
      /** What players are compared by. */
      unit: string;
    };
    /** `target` is what somebody has to reach in the ranking. */
    [rewards: `rankRewardRef_${number}`]: { id: number; target: number; desc: string; reward: Goods[] };
  }
}

export const rules: TableRules = {
  rankConfigRef: { id: ['type'] },
};
