import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Timer } from '#framework/timer';
import type { ToolSet } from '#framework/tool-set';
import { Label } from '#platform/ui/label';
import type { UIObject } from '#platform/ui/ui-object';

interface TimeLeft {
  /** How the seconds that are left are written: "1天02:03:04" unless it is said. */
  write?: (seconds: number) => string;
  /** Called when the time has run out; soon when it was over before. Without a moment, at 0, there is no end. */
  onEnd?: () => void;
}

/** The timer of each label that counts: a row that shows something else begins anew. */
const counting = new WeakMap<UIObject, Timer>();
/** The end that was last told of each label: a server can go on naming one that is over. */
const told = new WeakMap<UIObject, number>();

/**
 * Counts down on a label until a moment of the server's time, in seconds, or until the screen is left.
 *
 * ```ts
 * showTimeLeft(this, this.com.tm('lb_time'), offer.endTime, { onEnd: () => this.refresh() });
 * ```
 *
 * In a text with a place for it, such as `剩余{time=02:18:45}`, it leaves the other words as they are.
 */
export function showTimeLeft(
  view: { readonly toolSet: ToolSet },
  label: UIObject,
  endTime: number,
  { write = TimeUtil.timeSec2HMSStrAct, onEnd }: TimeLeft = {},
): void {
  const { toolSet } = view;
  toolSet.removeTimer(counting.get(label));
  const show = () => {
    const left = Math.max(Math.ceil(endTime - TimeUtil.now() / 1000), 0);
    showTime(label, write(left));
    return left;
  };
  const mustTell = !!onEnd && endTime > 0 && told.get(label) !== endTime;
  if (!show() && !mustTell) return;
  const timer = toolSet.addTimer(
    1000,
    () => {
      if (show()) return;
      toolSet.removeTimer(timer);
      told.set(label, endTime);
      onEnd?.();
    },
    label,
  );
  counting.set(label, timer);
}

/** A way to `write` what lasts for days: "1天02时", and "3时04分" on the last one. */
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
