import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Timer } from '#framework/timer';
import type { ToolSet } from '#framework/tool-set';
import { Label } from '#platform/ui/label';
import type { UIObject } from '#platform/ui/ui-object';

interface TimeLeft {
  /** Formats the remaining seconds. Default: "1天02:03:04". */
  write?: (seconds: number) => string;
  /** Called when the time is up, or after a second if it was up already. Never called for an end of 0. */
  onEnd?: () => void;
}

/** Timers of the labels. A new countdown on a label replaces the old one. */
const timers = new WeakMap<UIObject, Timer>();
/** End times for which `onEnd` was called already: the server may keep sending one in the past. */
const endedAt = new WeakMap<UIObject, number>();

/**
 * Shows a countdown on a label until `endTime`, the server's time in seconds, or until the screen closes.
 *
 * ```ts
 * showTimeLeft(this, this.com.tm('lb_time'), offer.endTime, { onEnd: () => this.refresh() });
 * ```
 *
 * If the label's text contains a variable `{time}`, as in `剩余{time=02:18:45}`, only that part changes.
 */
export function showTimeLeft(
  view: { readonly toolSet: ToolSet },
  label: UIObject,
  endTime: number,
  { write = TimeUtil.timeSec2HMSStrAct, onEnd }: TimeLeft = {},
): void {
  const { toolSet } = view;
  toolSet.removeTimer(timers.get(label));
  const show = () => {
    const left = Math.max(Math.ceil(endTime - TimeUtil.now() / 1000), 0);
    showTime(label, write(left));
    return left;
  };
  const mustCallBack = !!onEnd && endTime > 0 && endedAt.get(label) !== endTime;
  if (!show() && !mustCallBack) return;
  const timer = toolSet.addTimer(
    1000,
    () => {
      if (show()) return;
      toolSet.removeTimer(timer);
      endedAt.set(label, endTime);
      onEnd?.();
    },
    label,
  );
  timers.set(label, timer);
}

/** A format for `write` in countdowns of several days: "1天02时", or "3时04分" on the last day. */
export function withoutSeconds(seconds: number): string {
  const [days, hours, minutes] = TimeUtil.timeSec2TlTimeData(seconds, [60, 3600, TimeUtil.S_DayTime]);
  const twoDigits = (number: number) => String(number).padStart(2, '0');
  return days
    ? StringUtil.format(FW.G_W('{0}天{1}时'), days, twoDigits(hours))
    : StringUtil.format(FW.G_W('{0}时{1}分'), hours, twoDigits(minutes));
}

function showTime(label: UIObject, time: string): void {
  if (label instanceof Label && label.text.includes('{time')) label.setVar('time', time).flushVars();
  else label.text = time;
}
