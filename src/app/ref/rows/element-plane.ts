import type { RankReward } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    /** What the places of the ranking bring every day. */
    elementPlaneRankRef: RankReward;
    elementPlaneRef: {
      refId: number;
      name: string;
      explain: string;
      monsterRefId: number;
      bgName: string;
      flagName: string;
      skillId: number[];
      /** The days on which it is open, Monday 1 to Sunday 7, joined by commas. */
      weekDays: string;
      dec: string;
    };
  }
}

export const rules: TableRules = {
  elementPlaneRef: { refersTo: { monsterRefId: 'monsterRef', skillId: 'skillRef' } },
};
