import { TimeUtil } from '#app/utils/time-util';

const day = TimeUtil.S_DayTime * 1000;
/** The carp are drawn half an hour before Sunday ends. */
const drawingTime = 30 * 60_000;

/** The last weekend that has begun, in milliseconds. Monday, when work begins again, belongs to it. */
export function weekendAt(moment: number): { start: number; drawing: number; end: number } {
  const start = TimeUtil.getNextWeekDay(moment, 6) - 7 * day;
  return { start, drawing: start + 2 * day - drawingTime, end: start + 3 * day };
}
