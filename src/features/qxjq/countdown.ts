import { TimeUtil } from '#app/utils/time-util';

/** Groups of tasks, named after the pages of the design. */
export type RisePage = '每日任务' | '每周任务' | '最终任务';

interface Season {
  /** In milliseconds, like all times here. */
  start: number;
  end: number;
}

/** Returns the milliseconds until the tasks of a page change. Weeks are counted from the season's first day. */
export function timeLeft(page: RisePage, { start, end }: Season, now: number): number {
  if (page === '最终任务') return end - now;
  const today = TimeUtil.getNextDay12(now) - now;
  if (page === '每日任务') return today;
  const day = Math.ceil(Math.floor((now - start) / 1000) / TimeUtil.S_DayTime) % 7 || 7;
  return today + (7 - day) * TimeUtil.S_DayTime * 1000;
}
