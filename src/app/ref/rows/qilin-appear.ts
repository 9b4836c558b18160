import type { Goods, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

interface PointReward {
  refId: number;
  point: number;
  reward: Goods[];
}

declare module '../ref-rows' {
  interface RefRows {
    kyLinExploreRef: { refId: number; stageRefId?: number; reward: Goods[] };
    kyLinLotteryRef: { refId: number; reward: Goods[] };
    kyLinTaskAccumulateRewardRef: PointReward;
    kyLinSkinAccumulateRewardRef: PointReward;
    kyLinTaskAdditionalRewardRef: { refId: number; reward: Goods[] };
    kyLinConfigRef: SettingRow;
  }
}

export const rules: TableRules = {
  kyLinExploreRef: { refersTo: { stageRefId: 'stage' } },
};
