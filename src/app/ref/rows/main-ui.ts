import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

interface ActivityButtonRow {
  refId: number;
  key: string;
  icon: string;
  /** Icons of other editions, by edition number. */
  majiaIcon?: Record<number, string>;
  eff?: number;
  order: number;
  /** 0: in the rows beside the toggle. Others: below them. */
  tip: number;
  /** 0: always visible. Others: only while the server says so. */
  disappear: number;
}

declare module '../ref-rows' {
  interface Settings {
    extraVipServiceConfigRef: {
      svipRechargeLimit: number;
      svipCharacterDayLimit: number;
      showReward: Goods[];
      dailyRewardBigChannel: string[];
      dailyReward: Goods[];
    };
    customerServiceConfigRef: {
      svipRechargeLimit: number;
      svipCharacterDayLimit: number;
    };
  }

  interface RefRows {
    functionActOpenRef: ActivityButtonRow;
  }
}

export const rules: TableRules = {
  functionActOpenRef: { refersTo: { refId: 'functionOpenRef' } },
};
