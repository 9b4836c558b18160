import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';

/** What stands below the button of an event whose rewards are given out on its last day: how long it goes on before. */
export function untilLastDay(secondsLeft: number): string {
  const left = secondsLeft - TimeUtil.S_DayTime;
  return left > 0 ? TimeUtil.timeSec2HMSStrAct2(left) : FW.G_W('已结束');
}
