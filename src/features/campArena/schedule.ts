import type { SchedulePoint } from '#app/ref/rows/camp-arena';
import { TimeUtil } from '#app/utils/time-util';

/** The `type` of a contest. The best of the king contest of a camp meet in its supreme contest. */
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

/** When the month of a moment begins, or the one after it. */
export function monthOf(moment: number, next = false): number {
  const first = TimeUtil.getNowDayZero(moment) - (TimeUtil.time2Date(moment).day - 1) * day;
  return next ? first + TimeUtil.getMouthDayCount(moment) * day : first;
}

/**
 * When a point of a schedule comes that begins on some day of a month. Whatever goes beyond its end comes in the next one.
 *
 * @param month - its first moment
 */
export function momentOf(month: number, startDate: number, point: SchedulePoint): number {
  const [hours, minutes] = point.time.split(':').map(Number);
  return month + (startDate + point.day - 2) * day + (hours * 60 + minutes) * 60_000;
}
