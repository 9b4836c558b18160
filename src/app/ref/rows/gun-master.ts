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
    /** `hp` of a wave is the number of arrows that one enemy withstands. */
    gunMasterStage: { stage: number; title: string; scene: string; waves: SwarmWave[] };
  }
}

export const rules: TableRules = {
  gunMasterStage: { id: ['stage'] },
};
