import { TimeUtil } from '#app/utils/time-util';
import { day, hour, week } from '#sandbox/core/durations';

/** What a contest is doing at some moment. Times are in milliseconds. */
export interface Stage {
  /** Goes up with each season. */
  season: number;
  /** What the client is told: its meaning is the contest's. */
  status: number;
  begins: number;
  /** When the next one begins. */
  ends: number;
}

export type Calendar<At extends Stage = Stage> = (moment: number) => At;

interface Change {
  status: number;
  /** From 1 for Monday on; 8 is the Monday after. */
  day: number;
  /** Midnight without it. */
  hour?: number;
}

/**
 * Seasons of so many weeks, by the server's clock. Each begins with the first stage:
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
