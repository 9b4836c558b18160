/*
 * Describes the fight against server bosses and the seats that players take from bots. Bosses and
 * seats refer to `ornamentRef`, and a seat also refers to its type, which holds the reward. The
 * defenders of a seat have the same shape as the enemies of a stage.
 */
import type { Goods, RankReward, Seat } from '../row-shapes';
import type { TableRules } from '../table-rules';
import type { StageEnemy } from './battle';

declare module '../ref-rows' {
  interface Settings {
    bossServerConfigRef: {
      attackTimes: number;
      attackReward: Goods[];
    };
  }

  interface RefRows {
    bossServerRef: {
      refId: number;
      name: string;
      level: number;
      ornamentRefId: number;
      monsterRefId: number;
    };
    bossServerRankRef: RankReward;
    /** Bots defend the seat with `enemy` until a player takes it. */
    culminationRef: Seat & { ornamentRefId: number; pow: number; enemy: StageEnemy[] };
    culminationTypeRef: { refId: number; reward: Goods[]; ornamentRefId: number };
  }
}

/**
 * `type` isn't among the columns that `culminationRef` adds, so it has to come from `Seat`.
 */
export const rules: TableRules = {
  bossServerRef: { refersTo: { ornamentRefId: 'ornamentRef', monsterRefId: 'monsterRef' } },
  culminationRef: { refersTo: { type: 'culminationTypeRef', ornamentRefId: 'ornamentRef' } },
  culminationTypeRef: { refersTo: { ornamentRefId: 'ornamentRef' } },
};
