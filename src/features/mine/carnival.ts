import { TimeUtil } from '#app/utils/time-util';

const [friday, saturday, sunday] = [5, 6, 0];

/** Milliseconds from the end of a season to the next week. */
const rest = 3 * 3_600_000;

/** Until when the mines yield more, in milliseconds: from Friday on until the week is over. Nothing on other days. */
export function carnivalEnd(moment: number): number | undefined {
  const { weekday } = TimeUtil.time2Date(moment);
  if (![friday, saturday, sunday].includes(weekday)) return undefined;
  return TimeUtil.getNextWeekDay(moment, 1);
}

/** When the season ends: on Sunday, at 21:00. */
export function seasonEnd(moment: number): number {
  return TimeUtil.getNextWeekDay(moment, 1) - rest;
}
