import type { SettingRow } from '../row-shapes';

declare module '../ref-rows' {
  interface RefRows {
    friendConfigRef: SettingRow;
  }
}
