import type { Goods, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    silkCamelRef: { level: number; name: string; time: number; reward: Goods[]; consume: Goods[] };
    silkBossRef: { refId: number; name: string; hp: number; challengeReward: Goods[]; killReward: Goods[] };
    silkRecordRef: { refId: number; showDetail: number; detailText: string };
    silkConfigRef: SettingRow;
  }
}

export const rules: TableRules = {
  silkCamelRef: { id: ['level'] },
};
