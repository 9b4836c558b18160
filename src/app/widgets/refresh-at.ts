import { TimeUtil } from '#app/utils/time-util';
import type { Timer } from '#framework/timer';
import type { ToolSet } from '#framework/tool-set';

interface View {
  readonly toolSet: ToolSet;
  readonly isVisible: boolean;
}

const waiting = new WeakMap<View, Timer>();

/**
 * Loads what a screen shows anew as soon as one of these moments has come: the server's time in seconds, 0 for never.
 * Call it with every answer. It takes the place of what the answer before it said, so that a screen waits for one
 * moment at a time, and asks once a second as long as the server names one that is over.
 *
 * ```ts
 * refreshAt(this, [answer.nextResetTime, answer.nextFreeRefreshCountTime], () => this.loadWares());
 * ```
 *
 * A screen that something covers waits until the player sees it again. `showTimeLeft` shows how long it takes.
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

/** The same for something that ends once. A moment that is over is of no account: a server can go on naming it. */
export function refreshAfter(view: View, end: number, refresh: () => unknown): void {
  refreshAt(view, end > TimeUtil.now() / 1000 ? [end + 1] : [], refresh);
}
