import type { SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';
import type { SwarmWave } from './defend-zombie';

declare module '../ref-rows' {
  interface RefRows {
    /** Here a wave's `hp` says how many bolts one bears. */
    gunMasterStage: { stage: number; title: string; scene: string; waves: SwarmWave[] };
    gunMasterConfig: SettingRow;
  }
}

export const rules: TableRules = {
  gunMasterStage: { id: ['stage'] },
};
