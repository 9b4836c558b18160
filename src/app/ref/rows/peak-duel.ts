import type { Goods, RankReward, SettingRow } from '../row-shapes';

declare module '../ref-rows' {
  interface RefRows {
    /**
     * The grades, from the lowest up. `levelUpType`: 1 when a single victory leads to the next one, else it takes two of
     * three. `settleReward` is what the grade wins after each half of a season.
     */
    peakDuelLevelRef: {
      refId: number;
      smallLevelName: string;
      bigLevel: number;
      levelUpType: number;
      expUpperLimit: number;
      icon: string;
      settleReward: Goods[];
    };
    peakDuelRankRewardRef: RankReward;
    peakDuelConfigRef: SettingRow;
  }
}
