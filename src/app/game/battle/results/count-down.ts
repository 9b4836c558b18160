import type { ToolSet } from '#framework/tool-set';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';

interface Result {
  readonly com: Component;
  readonly toolSet: ToolSet;
  readonly proxy: AnyProxy;
}

/** Shows a countdown on a result screen, and calls back at its end. */
export function countDown(result: Result, seconds: number, onOver: () => void): void {
  const { com, toolSet, proxy } = result;
  let left = seconds;
  const tick = () => {
    // The player may have closed the screen already.
    if (!proxy.isLoad) return;
    com.tm('text_timeTips', Label).setVar('s', left).flushVars();
    if (left <= 0) {
      toolSet.removeTimer(timer);
      onOver();
    }
    left--;
  };
  const timer = toolSet.addTimer(1000, tick, result);
  tick();
}
