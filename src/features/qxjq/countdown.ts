import { TimeUtil } from '#app/utils/time-util';

/** The tasks of the pass, as its design calls them. */
export type RisePage = '每日任务' | '每周任务' | '最终任务';

interface Season {
  /** In milliseconds, as all moments here. */
  start: number;
  end: number;
}

/** How long the tasks of a page stay the same ones. Weeks count from the day on which the season began. */
export function timeLeft(page: RisePage, { start, end }: Season, now: number): number {
  if (page === '最终任务') return end - now;
  const today = TimeUtil.getNextDay12(now) - now;
  if (page === '每日任务') return today;
  const day = Math.ceil(Math.floor((now - start) / 1000) / TimeUtil.S_DayTime) % 7 || 7;
  return today + (7 - day) * TimeUtil.S_DayTime * 1000;
}
