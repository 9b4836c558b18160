import { TimeUtil } from '#app/utils/time-util';

/** The last half hour of a day, in milliseconds. */
const rest = 1_800_000;

/** Whether it is too late today for another duel: nobody is let in during the last half hour. */
export function isTooLate(): boolean {
  const now = TimeUtil.now();
  return TimeUtil.getNextDay12(now) - now <= rest;
}

export const tooLateText = '当前时间不可挑战';
