import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

interface ActivityButtonRow {
  refId: number;
  key: string;
  icon: string;
  /** Its picture in other editions, by number. */
  majiaIcon?: Record<number, string>;
  eff?: number;
  order: number;
  /** 0 puts it into the rows beside the toggle, else it hangs below. */
  tip: number;
  /** 0 shows it always, else as long as the server says. */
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
