import type { TableRules } from '../table-rules';

/** Monsters that appear between two moments, in seconds. */
export interface SwarmWave {
  from: number;
  to: number;
  /** Monsters per second at the start and at the end of the wave. */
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
      /** Lighting of the ground. */
      light: string;
      waves: SwarmWave[];
      /** Appears after `at` seconds, as the last enemy. */
      boss: { at: number; id: number; hp: number };
    };
  }
}

export const rules: TableRules = {
  defendZombieStage: { id: ['stage'] },
};
