import type { TableRules } from '../table-rules';

/** Monsters that come one after another, from one moment to another, in seconds. */
export interface SwarmWave {
  from: number;
  to: number;
  /** How many come in a second at the beginning, and at the end. */
  rate: readonly [number, number];
  id: number;
  hp: number;
}

declare module '../ref-rows' {
  interface Settings {
    defendZombieConfig: {
      playerMoveSpeed: number;
      bulletMoveSpeed: number;
      monsterMoveSpeed: number;
      defaultAtk: number;
      defaultAtkSpeed: number;
      defaultHp: number;
      playerUrl: string;
    };
  }

  interface RefRows {
    defendZombieMonster: { id: number; boss?: number; atk: number; icon: string };
    defendZombieStage: {
      stage: number;
      title: string;
      /** What the ground looks like in it. */
      light: string;
      waves: SwarmWave[];
      /** He comes last, after so many seconds. */
      boss: { at: number; id: number; hp: number };
    };
  }
}

export const rules: TableRules = {
  defendZombieStage: { id: ['stage'] },
};
