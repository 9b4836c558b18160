import type { AttributeEffect, Goods, RankReward } from '../row-shapes';

declare module './battle' {
  interface StageRow {
    /** Hero who holds a place alone, with his stars and level. */
    monsterId?: number;
    star?: number;
    level?: number;
    /** Poison has no effect on him while other places are held. */
    extraEffect?: boolean;
  }
}

declare module '../ref-rows' {
  interface Settings {
    xuzhouBattleConfigRef: {
      maxMedication: number;
      maxPoison: number;
      poisonPrice: Goods[];
      /** In percent of the maximum HP. */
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
    /** Bonus for the heroes of a run after `stages` places are taken. */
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
