import type { Goods, RankReward, SettingRow } from '../row-shapes';
import type { StageEnemy } from './battle';

declare module '../ref-rows' {
  interface RefRows {
    mineLevelRef: {
      refId: number;
      level: number;
      name: string;
      cost: number;
      huge: number;
      /** Pictures: common or huge, free or held. */
      mineNLv: string;
      mineNGlv: string;
      mineSlv: string;
      mineSGlv: string;
      mineShowlv: string;
      /** What it yields until it is full. */
      tipsReward: Goods[];
      /** How many mines of this level there are in each zone. */
      mines: number;
      /** Who guards those that nobody has ever held. */
      guards: StageEnemy[];
    };
    mineConfigRef: SettingRow;
    minePlayerRankRef: RankReward;
    mineGuildRankRef: RankReward;
  }
}
