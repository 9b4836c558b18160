import type { ComputerPlayer, Goods, RankReward } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    jiuZhouConfigRef: {
      /**
       * First start of the tournaments on one server and between servers. Both start on a Monday and alternate weekly.
       */
      firstSeason: string;
      firstSeasonCS: string;
      daysBetweenSeasons: number;
      /** Hours of each round's phases: preparation, betting, battle. */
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
    /** Rewards for the ranks from `rangeMax` to `rangeMin`. `rangeMin` is the larger number. */
    pLRankRewardRef: { rangeMax: number; rangeMin: number; reward: Goods[]; seasonReward: Goods[] };
    jiuZhouOddsRef: { id: number; leftOdds: number; rightOdds: number };
    /** `heroes` are `refId`s of `monsterRef`, in the order of their positions. */
    jiuZhouAiRef: ComputerPlayer & { heroes: number[] };
  }
}

export const rules: TableRules = {
  jiuZhouAiRef: { id: ['index'], refersTo: { heroes: 'monsterRef' } },
};
