import type { ComputerPlayer, Goods, RankReward } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    jiuZhouConfigRef: {
      /**
       * When the tournaments of each server and of all servers were first held. Both begin on a Monday and take
       * turns, week by week.
       */
      firstSeason: string;
      firstSeasonCS: string;
      daysBetweenSeasons: number;
      /** Of each round: to prepare, to bet, to fight. */
      phaseHours: number[];
      entrants: number;
      selectionPoints: number;
      seasonChips: Goods[];
      maxBet: number;
      rankReward: RankReward[];
    };
    pLConfigRef: {
      plFightItem: Goods[];
      plBuyTicketItem: Goods[][];
      plSkillBattleTimes: number;
      plFreeTimes: number;
      plMaxBuyTimes: number;
      plSeasonDays: number;
      plWinReward: Goods[];
      plLikeTimes: number;
      plLikeReward: Goods[];
    };
  }

  interface RefRows {
    pLBoxRewardRef: { refId: number; challengeNum: number; reward: Goods[] };
    /** Ranks from `rangeMax` down to `rangeMin`, which is the larger number. */
    pLRankRewardRef: { rangeMax: number; rangeMin: number; reward: Goods[]; seasonReward: Goods[] };
    jiuZhouOddsRef: { id: number; leftOdds: number; rightOdds: number };
    /** `heroes` are refIds of `monsterRef`, in the order in which they stand. */
    jiuZhouAiRef: ComputerPlayer & { heroes: number[] };
  }
}

export const rules: TableRules = {
  jiuZhouAiRef: { id: ['index'], refersTo: { heroes: 'monsterRef' } },
};
