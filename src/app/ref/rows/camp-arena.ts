import type { Goods, SettingRow } from '../row-shapes';

/** A moment of a schedule: its day from 1 and the time as `20:30`. */
export interface SchedulePoint {
  day: number;
  time: string;
}

type Span = [start: SchedulePoint, end: SchedulePoint];

declare module '../ref-rows' {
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
    sportsConfigRef: SettingRow;
  }
}
