import { TimeUtil } from '#app/utils/time-util';
import { day, hour, week } from '#sandbox/core/durations';

/** A stage in a contest's schedule. Times are in milliseconds. */
export interface Stage {
  /** Number of the season. Later ones have higher numbers. */
  season: number;
  /** Status for the client. Its meaning depends on the contest. */
  status: number;
  begins: number;
  /** Start of the next stage. */
  ends: number;
}

export type Calendar<At extends Stage = Stage> = (moment: number) => At;

interface Change {
  status: number;
  /** 1 for Monday. 8 is the next Monday. */
  day: number;
  /** Default: midnight. */
  hour?: number;
}

/**
 * Creates a calendar that repeats after some weeks. Each season begins with the first stage:
 *
 * ```ts
 * everyWeeks(1, [{ status: running, day: 6 }, { status: closed, day: 8 }]) // runs on Saturday and Sunday
 * ```
 */
export function everyWeeks(weeks: number, changes: readonly Change[]): Calendar {
  const length = weeks * week;
  const monday = TimeUtil.getWeekDay(0, 1);
  const offsets = changes.map(change => (change.day - 1) * day + (change.hour ?? 0) * hour);
  return moment => {
    const season = Math.floor((moment - monday - offsets[0]) / length);
    const times = offsets.map(offset => monday + season * length + offset);
    const at = times.findLastIndex(time => time <= moment);
    return {
      season,
      status: changes[at].status,
      begins: times[at],
      ends: times[at + 1] ?? times[0] + length,
    };
  };
}
