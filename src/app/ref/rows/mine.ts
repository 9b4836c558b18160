import type { Goods, RankReward } from '../row-shapes';
import type { StageEnemy } from './battle';

declare module '../ref-rows' {
  interface Settings {
    mineConfigRef: {
      zoneNumber: number;
      energyInit: number;
      /** All times here are in seconds. */
      energyRecover: number;
      collectTimeLimit: number;
      collectStep: number;
      wallValue: number;
      mainMineGuildNumberLimit: number;
      /** The bonuses are in thousandths. */
      guildBonus: number;
      carnivalBonus: number;
      specialBonus: number;
      captureReward: Goods[];
      dispatchReward: Goods[];
    };
  }

  interface RefRows {
    mineLevelRef: {
      refId: number;
      level: number;
      name: string;
      cost: number;
      huge: number;
      /** Pictures: normal or huge, free or occupied. */
      mineNLv: string;
      mineNGlv: string;
      mineSlv: string;
      mineSGlv: string;
      mineShowlv: string;
      /** Maximum yield of an occupation. */
      tipsReward: Goods[];
      /** Number of mines of this level in each zone. */
      mines: number;
      /** Guards of a mine that no player has occupied yet. */
      guards: StageEnemy[];
    };
    minePlayerRankRef: RankReward;
    mineGuildRankRef: RankReward;
  }
}
