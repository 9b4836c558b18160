import type { RankReward } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    /** Daily rewards of the ranking. */
    elementPlaneRankRef: RankReward;
    elementPlaneRef: {
      refId: number;
      name: string;
      explain: string;
      monsterRefId: number;
      bgName: string;
      flagName: string;
      skillId: number[];
      /** Days on which it is open, from 1 for Monday to 7 for Sunday, separated by commas. */
      weekDays: string;
      dec: string;
    };
  }
}

export const rules: TableRules = {
  elementPlaneRef: { refersTo: { monsterRefId: 'monsterRef', skillId: 'skillRef' } },
};
