import type { Goods, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    weekendCarpConfigRef: SettingRow;
    limitTimeCardRef: { refId: number; dayReward: Goods[] };
    monthSigninRef: { refId: number; type: number; reward: Goods[] };
    monthSigninCumulativeRef: {
      refId: number;
      type: number;
      cumulativeAttendance: number;
      cumulativeReward: Goods[];
    };
    startWorkRef: { refId: number; dayOfWeek: number; reward: Goods[] };
    weekendCarpDrawRef: { refId: number; itemId: number; amount: number; level: number };
    proudGiftTaskRef: { type: number; desc: string; effect: Goods[] };
  }
}

export const rules: TableRules = {
  weekendCarpDrawRef: { refersTo: { itemId: 'goods' } },
  proudGiftTaskRef: { id: ['type'] },
};
