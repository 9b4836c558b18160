/*
 * Opens the weekend offers from Saturday until Sunday is over, and shows when they end. The
 * display and the offers take their times from the same calculation, so they appear and vanish
 * together.
 */
import { RechargeType } from '#app/enum/recharge';
import { TimeUtil } from '#app/utils/time-util';
import type { World } from '#sandbox/core/world';
import type { OfferKinds, Round } from '#sandbox/economy/offers';
import type { Displays } from '#sandbox/events/activities';

const [saturday, sunday] = [6, 7];

/** Returns the current weekend, or `undefined` on weekdays. */
function weekendOf({ now }: World): Round | undefined {
  const start = TimeUtil.getWeekDay(now, saturday);
  const end = TimeUtil.getNextDay12(TimeUtil.getWeekDay(now, sunday));
  // `TimeUtil` counts in milliseconds, rounds and displays in seconds.
  return now < start ? undefined : { round: 1, start: start / 1000, end: end / 1000 };
}

export const displays: Displays = {
  Weekend({ world }) {
    const weekend = weekendOf(world);
    return weekend && { endTime: weekend.end };
  },
};

export const offers: OfferKinds = {
  [RechargeType.Weekend]: { round: ({ world }) => weekendOf(world) },
};
