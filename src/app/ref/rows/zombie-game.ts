import type { TableRules } from '../table-rules';

/** What comes down a lane. Its id says what it is; a monster has life, and may be a crowd. */
export interface LaneRecord {
  id: number;
  /** The life of all of them together. */
  hp?: number;
  number?: number;
}

/** What stands in the two lanes of a row of the field. */
interface ZombieRow {
  stage: number;
  order: number;
  left?: LaneRecord;
  right?: LaneRecord;
}

declare module '../ref-rows' {
  interface Settings {
    zombieGameConfigRef: {
      defaultAtk: number;
      createTime: number;
      bulletMoveSpeed: number;
      scrollSpeed: number;
      defaultAtkSpeed: number;
    };
  }

  interface RefRows {
    zombieGameStageRef: ZombieRow;
    zombieGameStage_tishenRef: ZombieRow;
    zombieGameMonsterRef: {
      id: number;
      boss?: number;
      /** The component that shows its body, and how large that is. */
      icon: string;
      scale: number;
      /** When it bursts, all around it lose so much life. */
      blast?: number;
    };
    zombieGameBuffRef: {
      id: number;
      effect: { type: number; number: number };
      name: string;
      icon: string;
    };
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
    /** The ground is seen in a light of its own. */
    zombieGameTitleRef: { stage: number; title: string; light: string };
  }
}

export const rules: TableRules = {
  zombieGameStageRef: { id: ['stage', 'order'] },
  zombieGameStage_tishenRef: { id: ['stage', 'order'] },
};
