import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    rankConfigRef: { type: number; img: string };
    [rewards: `rankRewardRef_${number}`]: { id: number; desc: string; reward: Goods[] };
  }
}

export const rules: TableRules = {
  rankConfigRef: { id: ['type'] },
};
