import { TimeUtil } from '#app/utils/time-util';

const [friday, saturday, sunday] = [5, 6, 0];

/** Milliseconds between the end of a season and Monday. */
const seasonBreak = 3 * 3_600_000;

/** Returns when the mine carnival ends, in milliseconds. `undefined` from Monday to Thursday. */
export function carnivalEnd(moment: number): number | undefined {
  const { weekday } = TimeUtil.time2Date(moment);
  if (![friday, saturday, sunday].includes(weekday)) return undefined;
  return TimeUtil.getNextWeekDay(moment, 1);
}

/** Returns when the season ends: Sunday at 21:00. */
export function seasonEnd(moment: number): number {
  return TimeUtil.getNextWeekDay(moment, 1) - seasonBreak;
}
