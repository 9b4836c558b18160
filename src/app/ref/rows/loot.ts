import type { Goods, RankReward } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    /** What the wheels give beside their prizes. The `refId` counts them from 1 on. */
    treasureRef: { refId: number; name: string; luckyPoints: number; point: Goods[]; resetHours: number };
    treasureRewardGroupRef: {
      refId: number;
      /** One of its group lies in each slot of the wheel. */
      rewardGroupId: number;
      itemId: number;
      amount: number;
      /** In thousandths of a percent. */
      weight: number;
      /** How often it can be won until the wheel is filled anew; any number of times without it. */
      rewardTimes?: number;
    };
    treasureLuckyPrizeRef: { refId: number; type: number; demandLuckyValue: number; reward: Goods[] };
    treasureRankRef: RankReward & { limit: number };
  }
}

export const rules: TableRules = {
  treasureRewardGroupRef: { refersTo: { itemId: 'goods' } },
};
