import type { Goods, RankReward } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    treasureRewardGroupRef: {
      refId: number;
      rewardGroupId: number;
      itemId: number;
      amount: number;
      weight: number;
    };
    treasureLuckyPrizeRef: { refId: number; type: number; demandLuckyValue: number; reward: Goods[] };
    treasureRankRef: RankReward & { limit: number };
  }
}

export const rules: TableRules = {
  treasureRewardGroupRef: { refersTo: { itemId: 'goods' } },
};
