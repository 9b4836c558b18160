import type { RankReward, SettingRow } from '../row-shapes';

declare module '../ref-rows' {
  interface RefRows {
    peakDuelLevelRef: {
      refId: number;
      smallLevelName: string;
      bigLevel: number;
      levelUpType: number;
      expUpperLimit: number;
      icon: string;
    };
    peakDuelRankRewardRef: RankReward;
    peakDuelConfigRef: SettingRow;
  }
}
