import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    /** Seasons of the pass, with the rewards of their levels. */
    riseOfHeroRef: { refId: number; rewardIds: number[] };
    taskRiseOfHeroRewardRef: {
      id: number;
      /** Points needed from the previous level. */
      value: number;
      reward: Goods[];
      /** Additional rewards for owners of the pass. */
      wanghouReward: Goods[];
    };
  }
}

export const rules: TableRules = {
  riseOfHeroRef: { refersTo: { rewardIds: 'taskRiseOfHeroRewardRef' } },
};
