import type { AttributeEffect, Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    starsConfigRef: {
      battleTimes: number;
      /** Seconds between two recruitment messages in the same channel. */
      recruitInterval: number;
    };
  }

  interface RefRows {
    starsChallengeRef: { refId: number; stageRefId: number };
    /** Stars of the player's destiny, in the order in which they are lit. `level` counts within a rank, from 1. */
    starsSystemRef: { refId: number; rank: number; level: number; cost: Goods[]; effect: AttributeEffect[] };
  }
}

export const rules: TableRules = {
  starsChallengeRef: { refersTo: { stageRefId: 'stage' } },
};
