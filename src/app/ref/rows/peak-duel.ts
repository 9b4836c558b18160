import type { Goods, RankReward } from '../row-shapes';

declare module '../ref-rows' {
  interface Settings {
    peakDuelConfigRef: {
      seasonHalfInterval: number;
      normalChallengeFreeNum: number;
      normalChallengeBuyNum: number;
      peakChallengeFreeNum: number;
      peakChallengeBuyNum: number;
      buyPrices: Goods[];
      winPoints: number;
      losePoints: number;
      /** Number of grades that a player loses at the start of a season. */
      seasonDrop: number;
      normalWinReward: Goods[];
      normalLoseReward: Goods[];
      peakWinReward: Goods[];
      peakLoseReward: Goods[];
      likeReward: Goods[];
    };
  }

  interface RefRows {
    /**
     * Grades from the lowest up. `levelUpType`: 1 if a single victory is enough for the next grade, otherwise two of
     * three. `settleReward` is paid for the grade after each half of a season.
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
  }
}
