import { BuyLimit } from '#app/enum/shop';
import { TimeUtil } from '#app/utils/time-util';

/** How periods are told apart. */
const periods: Readonly<Partial<Record<BuyLimit, (moment: number) => unknown>>> = {
  [BuyLimit.daily]: moment => TimeUtil.getNowDayZero(moment),
  [BuyLimit.weekly]: moment => TimeUtil.getWeekDay(moment, 1),
  [BuyLimit.monthly]: moment => {
    const { year, month } = TimeUtil.time2Date(moment);
    return year * 12 + month;
  },
};

/** Whether what was bought then still counts in a limit now. Both are in seconds. Any other limit never ends. */
export function countsStill(buyType: BuyLimit, then: number, now: number): boolean {
  const periodOf = periods[buyType];
  return !periodOf || periodOf(then * 1000) === periodOf(now * 1000);
}
