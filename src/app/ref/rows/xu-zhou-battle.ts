import type { Goods, RankReward, SettingRow } from '../row-shapes';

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
  }
}
