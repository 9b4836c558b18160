import { TimeUtil } from '#app/utils/time-util';

const day = TimeUtil.S_DayTime * 1000;
/** Milliseconds between the main draw and the end of Sunday. */
const drawingTime = 30 * 60_000;

/** Returns the weekend that began last, in milliseconds. It ends with Monday, which has a gift too. */
export function weekendAt(moment: number): { start: number; drawing: number; end: number } {
  const start = TimeUtil.getNextWeekDay(moment, 6) - 7 * day;
  return { start, drawing: start + 2 * day - drawingTime, end: start + 3 * day };
}
