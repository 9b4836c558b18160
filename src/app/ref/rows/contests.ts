/*
 * Describes competitions between players: arenas, duels, the capture of cities and the silk road,
 * along with their rank rewards. Tables that only map ranks to rewards share the `RankReward`
 * shape, and the computer opponents of two arenas share `ComputerPlayer`. Schedules are pairs of a
 * day and a time, so they don't depend on a calendar date by themselves.
 */
import type { Goods, RankReward } from '../row-shapes';
import type { TableRules } from '../table-rules';

/** An opponent that the server plays. */
interface ComputerPlayer {
  index: number;
  name: string;
  level: number;
  head: number;
  avatarFrameRefId: number;
}

/** A moment of a schedule: its day from 1 and the time as `20:30`. */
interface SchedulePoint {
  day: number;
  time: string;
}

/**
 * The start comes first. Both ends have their own day, so a span can run past midnight: from day 1
 * at `20:30` to day 2 at `10:00`.
 */
type Span = [start: SchedulePoint, end: SchedulePoint];

declare module '../ref-rows' {
  interface RefRows {
    /**
     * `refId` is also an id of `functionOpenRef`, so a row here needs a function with the same id.
     */
    warRef: { refId: number; order: number; reward: Goods[]; tips: string; icon: string };
    rankConfigRef: { type: number; img: string };
    /**
     * Covers a whole family of tables with one shape: `rankRewardRef_1` and `rankRewardRef_25`
     * both match, but a suffix that isn't a number doesn't.
     */
    [rewards: `rankRewardRef_${number}`]: { id: number; desc: string; reward: Goods[] };

    // ---- Arenas
    pLBoxRewardRef: { refId: number; challengeNum: number; reward: Goods[] };
    /** Ranks from `rangeMax` down to `rangeMin`, which is the larger number. */
    pLRankRewardRef: { rangeMax: number; rangeMin: number; reward: Goods[]; seasonReward: Goods[] };
    jiuZhouOddsRef: { id: number; leftOdds: number; rightOdds: number };
    jiuZhouAiRef: ComputerPlayer;
    threeVThreeAiRef: ComputerPlayer;
    threeVThreeRankRewardRef: RankReward;
    peakDuelLevelRef: {
      refId: number;
      smallLevelName: string;
      bigLevel: number;
      levelUpType: number;
      expUpperLimit: number;
      icon: string;
    };
    peakDuelRankRewardRef: RankReward;
    sportsTypeRef: {
      id: number;
      type: number;
      name: string;
      startDate: number;
      guessReward: Goods[];
      sign: Span;
      groupStart: Span;
      finalStart: Span;
    };
    sportsFormationRef: { id: number; monsterNum: number };
    sportsWorshipRef: { reward: Goods[] };

    // ---- The capture of cities
    cityRef: {
      refId: number;
      /**
       * An id of `cityTypeRef`, which holds the icon.
       */
      type: number;
      name: string;
      pos: { x: number; y: number };
      camp: number;
      moveCity: number[];
    };
    cityTypeRef: { refId: number; icon: string };
    /** An effect is 2 health, 3 attack or 5 defence, in hundredths of a percent. */
    cityWallRef: { refId: number; value: number; effect: { type: number; addValue: number }[] };
    cityPointLevelRef: { level: number; point: number };
    cityCampPointRankRef: RankReward;
    cityPlayerKillRankRef: RankReward;
    cityPlayerDamageRankRef: RankReward;

    // ---- The silk road
    silkCamelRef: { level: number; name: string; time: number; reward: Goods[]; consume: Goods[] };
    silkBossRef: { refId: number; name: string; hp: number; challengeReward: Goods[]; killReward: Goods[] };
    silkRecordRef: { refId: number; showDetail: number; detailText: string };
  }
}

/**
 * `moveCity` refers back to `cityRef`, so each of its elements must be the id of another row in
 * the same table. Computer players are identified by `index`, and camels by `level`.
 */
export const rules: TableRules = {
  warRef: { refersTo: { refId: 'functionOpenRef' } },
  rankConfigRef: { id: ['type'] },
  jiuZhouAiRef: { id: ['index'] },
  threeVThreeAiRef: { id: ['index'] },
  cityRef: { refersTo: { type: 'cityTypeRef', moveCity: 'cityRef' } },
  cityPointLevelRef: { id: ['level'] },
  silkCamelRef: { id: ['level'] },
};
