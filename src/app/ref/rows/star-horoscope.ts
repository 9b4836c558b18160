import type { SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    starsChallengeRef: { refId: number; stageRefId: number };
    starsConfigRef: SettingRow;
  }
}

export const rules: TableRules = {
  starsChallengeRef: { refersTo: { stageRefId: 'stage' } },
};
