import type { ComputerPlayer, Goods, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    pLBoxRewardRef: { refId: number; challengeNum: number; reward: Goods[] };
    /** Ranks from `rangeMax` down to `rangeMin`, which is the larger number. */
    pLRankRewardRef: { rangeMax: number; rangeMin: number; reward: Goods[]; seasonReward: Goods[] };
    jiuZhouOddsRef: { id: number; leftOdds: number; rightOdds: number };
    /** `heroes` are refIds of `monsterRef`, in the order in which they stand. */
    jiuZhouAiRef: ComputerPlayer & { heroes: number[] };
    jiuZhouConfigRef: SettingRow;
    pLConfigRef: SettingRow;
  }
}

export const rules: TableRules = {
  jiuZhouAiRef: { id: ['index'], refersTo: { heroes: 'monsterRef' } },
};
