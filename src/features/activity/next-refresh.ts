import { TimeUtil } from '#app/utils/time-util';

/**
 * When something begins anew, as tables write it: on a day of the month, on a weekday from 1 for Monday to 7, or every
 * day; always at a full hour in Beijing.
 */
export interface RefreshParam {
  readonly hour?: number;
  /** Above 0 it is every day. */
  readonly day?: number;
  readonly week?: number;
  readonly month?: number;
}

/** The next such moment after `now`, both in seconds. While its hour lasts, the next one counts. */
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
