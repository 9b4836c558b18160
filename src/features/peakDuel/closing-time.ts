import { TimeUtil } from '#app/utils/time-util';

/** Milliseconds before midnight in which no duels start. */
const closedTime = 1_800_000;

/** Returns whether duels are closed for today. They end half an hour before midnight. */
export function isTooLate(): boolean {
  const now = TimeUtil.now();
  return TimeUtil.getNextDay12(now) - now <= closedTime;
}

export const tooLateText = '当前时间不可挑战';
