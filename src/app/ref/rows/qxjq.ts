import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    /** The seasons of the pass of rising heroes, and what each of their levels brings. */
    riseOfHeroRef: { refId: number; rewardIds: number[] };
    taskRiseOfHeroRewardRef: {
      id: number;
      /** How many points lead there from the level before. */
      value: number;
      reward: Goods[];
      /** What comes besides for who has bought the pass. */
      wanghouReward: Goods[];
    };
  }
}

export const rules: TableRules = {
  riseOfHeroRef: { refersTo: { rewardIds: 'taskRiseOfHeroRewardRef' } },
};
