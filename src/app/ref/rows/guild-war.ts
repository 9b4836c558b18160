import type { AttributeEffect, Goods, RankReward, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    guildwarStatusRef: { refId: number; key: string; time?: { week: number }[] };
    guildwarPointRef: { refId: number; diff: string; name: string; pointWinReward: Goods[] };
    guildwarGradeRef: { refId: number; effect: AttributeEffect[] };
    guildwarPoolRef: { refId: number; type: number; reward: Goods[] };
    guildwarRankRewardRef: RankReward;
    guildwarShopLevelRef: { level: number; exp: number };
    guildwarConfigRef: SettingRow;
  }
}

export const rules: TableRules = {
  guildwarShopLevelRef: { id: ['level'] },
};
