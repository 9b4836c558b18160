/*
 * Types the contests of the hub and the settings of the ladder.
 */
import type { Goods, RankReward } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    ladderConfigRef: {
      freeTimes: number;
      winReward: Goods[];
      likeTimes: number;
      likeReward: Goods[];
      /**
       * The ladder keeps its rank rewards in a setting, not in a table with rows of its own.
       */
      rankReward: RankReward[];
    };
  }

  interface RefRows {
    /** Contests in the hub. `icon` is the picture of each. */
    warRef: { refId: number; order: number; reward: Goods[]; tips: string; icon: string };
  }
}

/**
 * A contest shares its id with the function that it belongs to, so add the row in
 * `functionOpenRef` first.
 */
export const rules: TableRules = {
  warRef: { refersTo: { refId: 'functionOpenRef' } },
};
