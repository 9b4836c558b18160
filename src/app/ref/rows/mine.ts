import type { Goods, RankReward } from '../row-shapes';
import type { StageEnemy } from './battle';

declare module '../ref-rows' {
  interface Settings {
    mineConfigRef: {
      zoneNumber: number;
      energyInit: number;
      /** In seconds, like all times here. */
      energyRecover: number;
      collectTimeLimit: number;
      collectStep: number;
      wallValue: number;
      mainMineGuildNumberLimit: number;
      /** In thousandths, like the other two. */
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
    minePlayerRankRef: RankReward;
    mineGuildRankRef: RankReward;
  }
}
