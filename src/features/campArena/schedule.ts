import type { SchedulePoint } from '#app/ref/rows/camp-arena';
import { TimeUtil } from '#app/utils/time-util';

/** Values of the column `type`. The best players of a camp's king contest qualify for its supreme contest. */
export enum ContestKind {
  king = 1,
  supreme,
}

export enum StageState {
  coming = 1,
  running,
  over,
}

const day = 1000 * TimeUtil.S_DayTime;

/** Returns the start of the month of `moment`, or of the next month, in milliseconds. */
export function monthOf(moment: number, next = false): number {
  const first = TimeUtil.getNowDayZero(moment) - (TimeUtil.time2Date(moment).day - 1) * day;
  return next ? first + TimeUtil.getMouthDayCount(moment) * day : first;
}

/**
 * Returns the time of a schedule's point, in milliseconds. Days beyond the end of the month fall into the next one.
 *
 * @param month - start of the month, in milliseconds
 * @param startDate - day of the month on which the schedule begins
 */
export function momentOf(month: number, startDate: number, point: SchedulePoint): number {
  const [hours, minutes] = point.time.split(':').map(Number);
  return month + (startDate + point.day - 2) * day + (hours * 60 + minutes) * 60_000;
}
