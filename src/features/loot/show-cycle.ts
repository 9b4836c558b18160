import { DI } from '#app/controller/di';
import { TimeUtil } from '#app/utils/time-util';
import { showTimeLeft } from '#app/widgets/show-time-left';
import type { ToolSet } from '#framework/tool-set';
import type { Component } from '#platform/ui/component';

/**
 * Shows how long the current ranking of the best wheel lasts. A new one begins every few days, counted from the
 * server's first day.
 */
export function showCycle(view: { readonly com: Component; readonly toolSet: ToolSet }): void {
  const days = DI.Ref.setting('constantConfigRef', 'seniortreasureResetDay2');
  const day = DI.ModelMgr.ModelTime.openServerDay % days || days;
  const end = TimeUtil.getNextDay12(TimeUtil.now()) / 1000 + (days - day) * TimeUtil.S_DayTime;
  showTimeLeft(view, view.com.tm('lb_time'), end, {
    write: TimeUtil.timeSec2HMSStr2,
    onEnd: () => showCycle(view),
  });
}
