import { TimeUtil } from '#app/utils/time-util';
import type { Timer } from '#framework/timer';
import type { ToolSet } from '#framework/tool-set';

interface View {
  readonly toolSet: ToolSet;
  readonly isVisible: boolean;
}

const waiting = new WeakMap<View, Timer>();

/**
 * Calls `refresh` at the earliest of these times: server time in seconds, 0 for never. Call it with every answer of the
 * server: each call replaces the previous one. While the server keeps sending a time in the past, the screen refreshes
 * once a second.
 *
 * ```ts
 * refreshAt(this, [answer.nextResetTime, answer.nextFreeRefreshCountTime], () => this.loadWares());
 * ```
 *
 * A hidden screen refreshes when it becomes visible again. To show the remaining time, use `showTimeLeft`.
 */
export function refreshAt(view: View, moments: readonly number[], refresh: () => unknown): void {
  const { toolSet } = view;
  toolSet.removeTimer(waiting.get(view));
  const moment = Math.min(...moments.filter(moment => moment > 0));
  if (moment === Number.POSITIVE_INFINITY) return;
  const timer = toolSet.addTimer(
    1000,
    () => {
      if (!view.isVisible || TimeUtil.now() < moment * 1000) return;
      toolSet.removeTimer(timer);
      refresh();
    },
    view,
  );
  waiting.set(view, timer);
}

/**
 * Calls `refresh` once after `end`, the server's time in seconds. Ignores a time in the past, which the server may keep
 * sending.
 */
export function refreshAfter(view: View, end: number, refresh: () => unknown): void {
  refreshAt(view, end > TimeUtil.now() / 1000 ? [end + 1] : [], refresh);
}
