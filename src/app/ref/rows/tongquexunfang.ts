/*
 * Types the settings, pictures, draw rewards and puzzle rewards of one event. Costs and limits are
 * settings, read one key at a time through `settingsOf('tongQueConfigRef')`, while pictures and
 * rewards are rows with a `refId`.
 */
import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    tongQueConfigRef: {
      id: number;
      tongQueDrawCost: Goods[];
      tongQueDrawDayNum: number;
      tongQueDrawPreviewReward: Goods[];
      /** Bonus for each draw. */
      tongQueDrawGift: Goods[];
      tongQuePuzzleCost: Goods[];
      tongQuePuzzleResetCost: Goods[];
      tongQuePuzzleResetNum: number;
    };
  }

  interface RefRows {
    tongQuePictureRef: { refId: number; maidRefId: number };
    /** Possible rewards of a draw, with their weights. */
    tongQueDrawRef: { refId: number; weight: number; reward: Goods[] };
    /** Rewards below the tiles. */
    tongQuePuzzleRef: { refId: number; reward: Goods[] };
  }
}

/**
 * Only the picture points to another table: its `maidRefId` must be an id of `maidRef`.
 */
export const rules: TableRules = {
  tongQuePictureRef: { refersTo: { maidRefId: 'maidRef' } },
};
