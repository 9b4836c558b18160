import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { carnivalEnd, seasonEnd } from './carnival';

/** Shows the remaining time of carnival and season. Returns whether the season is still running. */
export function showSeason(com: Component): boolean {
  const now = TimeUtil.now();
  const carnival = carnivalEnd(now);
  com.tm('lb_lessTimeH').text = carnival
    ? TimeUtil.timeSec2HMSStr2(Math.ceil((carnival - now) / 1000))
    : FW.G_W('未开启');
  const left = seasonEnd(now) - now;
  const text = TimeUtil.timeSec2HMSStr22(Math.max(left, 0) / 1000);
  com.tm('lb_endTime', Label).setVar('time', text).flushVars();
  return left >= 0;
}
