import { BuyLimit } from '#app/enum/shop';
import { TimeUtil } from '#app/utils/time-util';

/** Returns the same value for all moments of a period, in milliseconds. */
const periods: Readonly<Partial<Record<BuyLimit, (moment: number) => unknown>>> = {
  [BuyLimit.daily]: moment => TimeUtil.getNowDayZero(moment),
  [BuyLimit.weekly]: moment => TimeUtil.getWeekDay(moment, 1),
  [BuyLimit.monthly]: moment => {
    const { year, month } = TimeUtil.time2Date(moment);
    return year * 12 + month;
  },
};

/**
 * Returns whether a purchase still counts towards a limit. Both times are in seconds. Limits without a period never
 * reset.
 */
export function isSamePeriod(buyType: BuyLimit, then: number, now: number): boolean {
  const periodOf = periods[buyType];
  return !periodOf || periodOf(then * 1000) === periodOf(now * 1000);
}
