import type { AttributeEffect, Goods, RankReward, SettingRow } from '../row-shapes';

declare module './battle' {
  interface StageRow {
    /** The hero who holds a place alone, with his star and level. */
    monsterId?: number;
    star?: number;
    level?: number;
    /** Poison can't reach him as long as others are left. */
    extraEffect?: boolean;
  }
}

declare module '../ref-rows' {
  interface RefRows {
    xuzhouBattleConfigRef: SettingRow;
    xuzhouBattleEventRef: { id: number; key: string; type: number; icon: string };
    xuzhouBattleQuestionRef: {
      refId: number;
      question: string;
      option: Record<string, string>;
      answer: string[];
      reward: Goods[];
    };
    xuzhouBattleRankRef: RankReward;
    /** What the heroes of a run gain once so many places are taken. */
    xuzhouBattleBuffRef: {
      refId: number;
      name: string;
      icon: string;
      desc: string;
      stages: number;
      effect: AttributeEffect[];
    };
  }
}
