import type { Point } from '#platform/point';
import type { RankReward, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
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
    cityConfigRef: SettingRow;
  }
}

export const rules: TableRules = {
  cityRef: { refersTo: { type: 'cityTypeRef', moveCity: 'cityRef' } },
  cityPointLevelRef: { id: ['level'] },
};
