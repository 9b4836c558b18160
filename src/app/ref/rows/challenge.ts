import type { Goods, RankReward, Seat, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    bossServerRef: {
      refId: number;
      name: string;
      level: number;
      ornamentRefId: number;
      monsterRefId: number;
    };
    bossServerRankRef: RankReward;
    culminationRef: Seat & { ornamentRefId: number };
    culminationTypeRef: { refId: number; reward: Goods[]; ornamentRefId: number };
    bossServerConfigRef: SettingRow;
  }
}

export const rules: TableRules = {
  bossServerRef: { refersTo: { ornamentRefId: 'ornamentRef', monsterRefId: 'monsterRef' } },
  culminationRef: { refersTo: { type: 'culminationTypeRef', ornamentRefId: 'ornamentRef' } },
  culminationTypeRef: { refersTo: { ornamentRefId: 'ornamentRef' } },
};
