import type { Goods, RankReward } from '../row-shapes';

/** A time in a schedule: the day from 1, and the time as `20:30`. */
export interface SchedulePoint {
  day: number;
  time: string;
}

type Span = [start: SchedulePoint, end: SchedulePoint];

declare module '../ref-rows' {
  interface Settings {
    sportsConfigRef: {
      /** Minutes between two preliminary rounds. */
      battleInterval: number;
      preliminaryRounds: number;
      winScore: number;
      /** Number of contestants. Bots take the free slots. */
      entrants: number;
      /** Number of players that advance from a king contest to the supreme contest of their camp. */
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
