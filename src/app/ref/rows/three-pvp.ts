/*
 * Types the settings, computer players and rank rewards of the three-against-three contest, and
 * names the column that identifies a computer player.
 */
import type { ComputerPlayer, Goods, RankReward } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    threeVThreeConfigRef: {
      initChallengeNum: number;
      challengeRecoverTime: number;
      teamRefreshInterval: number;
      playerRefreshInterval: number;
      winScore: number;
      loseScore: number;
      holdScore: number;
      winReward: Goods[];
      loseReward: Goods[];
    };
  }

  interface RefRows {
    threeVThreeAiRef: ComputerPlayer;
    threeVThreeRankRewardRef: RankReward;
  }
}

/**
 * Computer players are identified by `index` instead of a default column. The rank rewards have no
 * entry, so the defaults apply to them.
 */
export const rules: TableRules = {
  threeVThreeAiRef: { id: ['index'] },
};
