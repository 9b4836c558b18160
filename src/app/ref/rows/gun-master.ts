import type { TableRules } from '../table-rules';
import type { SwarmWave } from './defend-zombie';

declare module '../ref-rows' {
  interface Settings {
    gunMasterConfig: {
      bulletMoveSpeed: number;
      shotInterval: number;
      powerTime: number;
      comboForPower: number;
    };
  }

  interface RefRows {
    /** Here a wave's `hp` says how many bolts one bears. */
    gunMasterStage: { stage: number; title: string; scene: string; waves: SwarmWave[] };
  }
}

export const rules: TableRules = {
  gunMasterStage: { id: ['stage'] },
};
