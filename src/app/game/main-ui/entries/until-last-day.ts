import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';

/** Text below the button of an event that sends its rewards on the last day: the time until that day. */
export function untilLastDay(secondsLeft: number): string {
  const left = secondsLeft - TimeUtil.S_DayTime;
  return left > 0 ? TimeUtil.timeSec2HMSStrAct2(left) : FW.G_W('已结束');
}
