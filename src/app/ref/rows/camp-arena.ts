import type { Goods, RankReward } from '../row-shapes';

/** A moment of a schedule: its day from 1 and the time as `20:30`. */
export interface SchedulePoint {
  day: number;
  time: string;
}

type Span = [start: SchedulePoint, end: SchedulePoint];

declare module '../ref-rows' {
  interface Settings {
    sportsConfigRef: {
      /** Minutes between two rounds of the preliminaries. */
      battleInterval: number;
      preliminaryRounds: number;
      winScore: number;
      /** How many of all who have signed up, or would have, take part. */
      entrants: number;
      /** So many from a king contest go on to the supreme contest of their camp. */
      promoted: number;
      kingReward: RankReward[];
      supremeReward: RankReward[];
    };
  }

  interface RefRows {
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
  }
}
