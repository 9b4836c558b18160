import type { TableRules } from '../table-rules';

/** Something that comes down a lane. Only monsters have `hp`, and a crowd has a `number`. */
export interface LaneRecord {
  id: number;
  /** Total HP of the crowd. */
  hp?: number;
  number?: number;
}

/** Contents of the two lanes in a row of the field. */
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
      /** Component of the monster, and its scale. */
      icon: string;
      scale: number;
      /** Damage to everything around it when it explodes. */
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
    /** `light` is the lighting of the ground. */
    zombieGameTitleRef: { stage: number; title: string; light: string };
  }
}

export const rules: TableRules = {
  zombieGameStageRef: { id: ['stage', 'order'] },
  zombieGameStage_tishenRef: { id: ['stage', 'order'] },
};
