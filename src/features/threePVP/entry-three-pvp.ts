import type { Entries } from '#app/game/main-ui/entries/entry';
import { TimeUtil } from '#app/utils/time-util';

/** Returns when the battles end, in seconds. `undefined` from Monday to Thursday. */
function endOfWeekend(): number | undefined {
  const now = TimeUtil.now();
  const weekday = TimeUtil.time2Date(now).weekday || 7;
  return weekday < 5 ? undefined : TimeUtil.getWeekDay(now, 7) / 1000 + TimeUtil.S_DayTime - 1;
}

export default {
  threeVThree: { badges: ['RDThreeVThreeAll'], end: endOfWeekend },
} satisfies Entries;
