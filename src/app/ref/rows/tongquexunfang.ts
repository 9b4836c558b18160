import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    tongQueConfigRef: {
      id: number;
      tongQueDrawCost: Goods[];
      tongQueDrawDayNum: number;
      tongQueDrawPreviewReward: Goods[];
      /** Every draw brings some coins besides. */
      tongQueDrawGift: Goods[];
      tongQuePuzzleCost: Goods[];
      tongQuePuzzleResetCost: Goods[];
      tongQuePuzzleResetNum: number;
    };
  }

  interface RefRows {
    tongQuePictureRef: { refId: number; maidRefId: number };
    /** What a draw may bring, and how likely each is beside the others. */
    tongQueDrawRef: { refId: number; weight: number; reward: Goods[] };
    /** What lies under the tiles. */
    tongQuePuzzleRef: { refId: number; reward: Goods[] };
  }
}

export const rules: TableRules = {
  tongQuePictureRef: { refersTo: { maidRefId: 'maidRef' } },
};
