import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

interface PointReward {
  refId: number;
  point: number;
  reward: Goods[];
}

declare module '../ref-rows' {
  interface Settings {
    kyLinConfigRef: {
      id: number;
      lotteryConsume: Goods[];
      activationConsume: Goods[];
      petSkinId: number;
    };
  }

  interface RefRows {
    kyLinExploreRef: { refId: number; stageRefId?: number; reward: Goods[] };
    kyLinLotteryRef: {
      refId: number;
      /** 2: only available if the player wishes for it. */
      type: number;
      reward: Goods[];
      /** Relative probability of a draw. */
      weight: number;
      /** Maximum number of draws in an event. */
      availableTimes: number;
    };
    kyLinTaskAccumulateRewardRef: PointReward;
    kyLinSkinAccumulateRewardRef: PointReward;
    kyLinTaskAdditionalRewardRef: { refId: number; reward: Goods[] };
  }
}

export const rules: TableRules = {
  kyLinExploreRef: { refersTo: { stageRefId: 'stage' } },
};
