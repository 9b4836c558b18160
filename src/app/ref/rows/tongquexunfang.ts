import type { SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    tongQuePictureRef: { refId: number; maidRefId: number };
    tongQueConfigRef: SettingRow;
  }
}

export const rules: TableRules = {
  tongQuePictureRef: { refersTo: { maidRefId: 'maidRef' } },
};
