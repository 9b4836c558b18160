import type { SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

/** What stands in the two lanes of a row of the field. Its id says what it is. */
interface ZombieRow {
  stage: number;
  order: number;
  left?: { id: number };
  right?: { id: number };
}

declare module '../ref-rows' {
  interface RefRows {
    zombieGameStageRef: ZombieRow;
    zombieGameStage_tishenRef: ZombieRow;
    zombieGameMonsterRef: { id: number; boss?: number };
    zombieGameBuffRef: { id: number; effect: { type: number; number: number } };
    zombieGameItemRef: {
      id: number;
      name: string;
      atk: number;
      atkSpeed: number;
      atkNum: number;
      icon: string;
      qualityUrl: string;
      bulletUrl: string;
    };
    zombieGameConfigRef: SettingRow;
  }
}

export const rules: TableRules = {
  zombieGameStageRef: { id: ['stage', 'order'] },
  zombieGameStage_tishenRef: { id: ['stage', 'order'] },
};
