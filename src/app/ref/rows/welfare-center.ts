import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    weekendCarpConfigRef: {
      carpDrawCost: Goods[];
      carpReward: Goods[];
      carpBoxPreview: Goods[];
    };
  }

  interface RefRows {
    limitTimeCardRef: { refId: number; dayReward: Goods[] };
    monthSigninRef: { refId: number; type: number; reward: Goods[] };
    monthSigninCumulativeRef: {
      refId: number;
      type: number;
      cumulativeAttendance: number;
      cumulativeReward: Goods[];
    };
    startWorkRef: { refId: number; dayOfWeek: number; reward: Goods[] };
    /** Slots of the wheel. `level` is the quality of their light. */
    weekendCarpDrawRef: { refId: number; itemId: number; amount: number; level: number; weight: number };
    proudGiftTaskRef: { type: number; desc: string; effect: Goods[] };
    /** Rewards for the ranks from `min` to `max` in the rankings of these tasks. */
    proudGiftConfigRef: { refId: number; min: number; max: number; reward: Goods[] };
  }
}

export const rules: TableRules = {
  weekendCarpDrawRef: { refersTo: { itemId: 'goods' } },
  proudGiftTaskRef: { id: ['type'] },
};
