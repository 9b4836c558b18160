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
      /** How many grades lower a player begins the next season. */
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
  }
}
