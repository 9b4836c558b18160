import type { AttributeEffect, Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    starsConfigRef: {
      battleTimes: number;
      /** Seconds between two calls for members in the same channel. */
      recruitInterval: number;
    };
  }

  interface RefRows {
    starsChallengeRef: { refId: number; stageRefId: number };
    /** The stars of a player's destiny in the order in which they are lit. `level` counts those of a rank from 1 on. */
    starsSystemRef: { refId: number; rank: number; level: number; cost: Goods[]; effect: AttributeEffect[] };
  }
}

export const rules: TableRules = {
  starsChallengeRef: { refersTo: { stageRefId: 'stage' } },
};
