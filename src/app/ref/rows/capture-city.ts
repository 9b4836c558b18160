import type { Point } from '#platform/point';
import type { Goods, RankReward } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    cityConfigRef: {
      wallConsume: Goods[];
      /** What a stone adds to a wall. */
      wallValue: number;
      cityPointLevelConsume: Goods[];
      cleanPride: Goods[];
      rebirth: Goods[];
      /**
       * In seconds: how long a siege lasts at most, how long defenders have to come, and how long a beaten army
       * rests.
       */
      siegeTime: number;
      musterTime: number;
      woundTime: number;
      mostPride: number;
      winReward: Goods[];
      captureReward: Goods[];
    };
  }

  interface RefRows {
    cityRef: {
      refId: number;
      type: number;
      name: string;
      /** The upper left corner of its component on the map. */
      pos: Point;
      /** Whose it is when a war begins. */
      camp: number;
      /** Where its roads lead. Each runs one way. */
      moveCity: number[];
    };
    /** What such a city brings its camp from time to time. */
    cityTypeRef: { refId: number; icon: string; point: number };
    /** An effect is 2 health, 3 attack or 5 defence, in hundredths of a percent. */
    cityWallRef: { refId: number; value: number; effect: { type: number; addValue: number }[] };
    cityPointLevelRef: { level: number; point: number };
    cityCampPointRankRef: RankReward;
    cityPlayerKillRankRef: RankReward;
    cityPlayerDamageRankRef: RankReward;
  }
}

export const rules: TableRules = {
  cityRef: { refersTo: { type: 'cityTypeRef', moveCity: 'cityRef' } },
  cityPointLevelRef: { id: ['level'] },
};
