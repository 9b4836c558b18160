import { TimeUtil } from '#app/utils/time-util';

/**
 * Refresh rule as it stands in tables: every day, on a weekday (1 is Monday, 7 is Sunday), or on a day of the month.
 * Always at a full hour, Beijing time.
 */
export interface RefreshParam {
  readonly hour?: number;
  /** Refreshes every day if above 0. */
  readonly day?: number;
  readonly week?: number;
  readonly month?: number;
}

/** Returns the next refresh after `now`, both in seconds. During the refresh hour itself, returns the one after it. */
export function nextRefresh({ hour = 0, ...param }: RefreshParam, now: number): number | undefined {
  const today = TimeUtil.time2Date(now * 1000);
  const isPast = today.hours >= hour;
  const startOf = (month: number, day: number) =>
    TimeUtil.getNowDayZero(Date.UTC(today.year, month - 1, day)) / 1000 + hour * 3600;

  if (param.month && param.month > 0) {
    const isNextMonth = today.day > param.month || (today.day === param.month && isPast);
    return startOf(today.month + Number(isNextMonth), param.month);
  }
  if (param.week && param.week > 0) {
    const days = (param.week - today.weekday + 7) % 7;
    return startOf(today.month, today.day + (days || (isPast ? 7 : 0)));
  }
  if (param.day && param.day > 0) return startOf(today.month, today.day + Number(isPast));
  return undefined;
}
