import type { RefRow } from '#app/ref/ref-rows';
import { TimeUtil } from '#app/utils/time-util';

const sunday = 7;

/** Whether a site is open on the server's weekday at `moment`. */
export function isOpenOn({ weekDays }: RefRow<'elementPlaneRef'>, moment: number): boolean {
  return weekDays
    .split(',')
    .map(Number)
    .includes(TimeUtil.time2Date(moment).weekday || sunday);
}
