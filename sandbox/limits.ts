import { TimeUtil } from '#app/utils/time-util';

/** How periods are told apart, by the `buyType` of a limit: 1 by day, 2 by week, 3 by month. */
const periods: Readonly<Record<number, (moment: number) => unknown>> = {
  1: moment => TimeUtil.getNowDayZero(moment),
  2: moment => TimeUtil.getWeekDay(moment, 1),
  3: moment => {
    const { year, month } = TimeUtil.time2Date(moment);
    return year * 12 + month;
  },
};

/** Whether what was bought then still counts in a limit now. Both are in seconds. Any other limit never ends. */
export function countsStill(buyType: number, then: number, now: number): boolean {
  const periodOf = periods[buyType];
  return !periodOf || periodOf(then * 1000) === periodOf(now * 1000);
}
