import type { Point } from '#platform/point';
import type { Goods, RankReward } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    cityConfigRef: {
      wallConsume: Goods[];
      /** Strength that a stone adds to a wall. */
      wallValue: number;
      cityPointLevelConsume: Goods[];
      cleanPride: Goods[];
      rebirth: Goods[];
      /** In seconds: maximum duration of a siege, time for defenders to arrive, and recovery time of a beaten army. */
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
      /** Position of the upper left corner of its component on the map. */
      pos: Point;
      /** Owner at the start of a war. */
      camp: number;
      /** Cities that can be reached from here. The roads are one-way. */
      moveCity: number[];
    };
    /** `point` is what such a city regularly earns for its camp. */
    cityTypeRef: { refId: number; icon: string; point: number };
    /** `type` is 2 for HP, 3 for attack or 5 for defence; `addValue` is in ten-thousandths. */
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
