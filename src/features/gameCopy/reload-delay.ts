import type { ShopLabelRow } from '#app/ref/rows/shop';
import { TimeUtil } from '#app/utils/time-util';

const msPerHour = 3_600_000;

/**
 * In how many milliseconds a shop that is open loads its new wares: at an hour of every day, or of a weekday from 1 for
 * Monday to 7. On the day itself it comes as many minutes late as the hour is old. Nothing for a shop without an hour.
 */
export function reloadDelay({ hour, week }: ShopLabelRow['refreshParam']): number | undefined {
  if (hour === undefined) return undefined;
  const now = TimeUtil.now();
  const { hours, weekday } = TimeUtil.time2Date(now);
  const isToday = !week || week === (weekday || 7);
  if (isToday && hours < hour) return (hour - hours) * msPerHour;
  const day = week ? TimeUtil.getNextWeekDay(now, week) : TimeUtil.getNextDay12(now);
  return day + hour * msPerHour - now;
}
