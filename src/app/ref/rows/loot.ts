import type { Goods, RankReward } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    /** Treasure wheels. `refId` counts them from 1. `luckyPoints` and `point` are added for each draw. */
    treasureRef: { refId: number; name: string; luckyPoints: number; point: Goods[]; resetHours: number };
    treasureRewardGroupRef: {
      refId: number;
      /** Each slot of the wheel contains one reward of its group. */
      rewardGroupId: number;
      itemId: number;
      amount: number;
      /** In thousandths of a percent. */
      weight: number;
      /** Maximum number of wins until the wheel is refilled. Default: unlimited. */
      rewardTimes?: number;
    };
    treasureLuckyPrizeRef: { refId: number; type: number; demandLuckyValue: number; reward: Goods[] };
    treasureRankRef: RankReward & { limit: number };
  }
}

export const rules: TableRules = {
  treasureRewardGroupRef: { refersTo: { itemId: 'goods' } },
};
