import type { Goods, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    tongQuePictureRef: { refId: number; maidRefId: number };
    tongQueConfigRef: SettingRow;
    /** What a draw may bring, and how likely each is beside the others. */
    tongQueDrawRef: { refId: number; weight: number; reward: Goods[] };
    /** What lies under the tiles. */
    tongQuePuzzleRef: { refId: number; reward: Goods[] };
  }
}

export const rules: TableRules = {
  tongQuePictureRef: { refersTo: { maidRefId: 'maidRef' } },
};
