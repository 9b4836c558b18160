import type { SettingRow } from '../row-shapes';

declare module '../ref-rows' {
  interface RefRows {
    serverGroupFunctionRef: { refId: number; key: string };
    gameConfig: SettingRow;
  }
}
