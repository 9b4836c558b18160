import type { AttributeEffect, Goods, RankReward } from '../row-shapes';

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
  interface Settings {
    xuzhouBattleConfigRef: {
      maxMedication: number;
      maxPoison: number;
      poisonPrice: Goods[];
      /** In hundredths of a whole life. */
      healing: number;
      poisoning: number;
      shopRefId: number;
      keyRefId: number;
      boxRewardC: Goods[];
      guessItem: Goods[][];
      supplies: Goods[];
    };
  }

  interface RefRows {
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
