import type { Callback } from './callback';
import { Func } from './func';
import { Timer } from './timer';

/** An object with a class name, such as any `ScriptObject`. */
interface DelayOwner {
  readonly className: string;
}

/**
 * Debounces calls: a burst of requests leads to one call.
 *
 * ```ts
 * DelayUtil.addDelayCallFunc(this.updateView, 'updateView', this); // a hundred times in a frame
 * DelayUtil.clearDelayCallFunc(this); // on exit
 * ```
 */
export class DelayUtil {
  /** The pending calls by class name, underscore and key. */
  private static readonly _timerList = new Map<string, Timer>();

  /**
   * Calls the function on its owner after the delay. Until then, requests with the same key from any object of the
   * owner's class are dropped.
   */
  static addDelayCallFunc<Owner extends DelayOwner>(
    callback: Callback<Owner>,
    key: string,
    owner: Owner,
    delay = 20,
  ): void {
    const fullKey = `${owner.className}_${key}`;
    if (DelayUtil._timerList.has(fullKey)) return;
    const timer = Timer.getTimer(
      () => {
        try {
          Func.runFunc(callback, owner);
        } finally {
          // The function may have cleared its key and scheduled a new call.
          if (DelayUtil._timerList.get(fullKey) === timer) DelayUtil.clearDelay(fullKey);
        }
      },
      // The timer doesn't belong to the owner: if the owner stopped all its timers, the key would stay pending forever.
      DelayUtil,
      delay,
    );
    DelayUtil._timerList.set(fullKey, timer);
    timer.start();
  }

  /** Cancels all pending calls of the owner's class, also those of other objects. */
  static clearDelayCallFunc(owner: DelayOwner): void {
    for (const [fullKey, timer] of DelayUtil._timerList) {
      if (!fullKey.startsWith(`${owner.className}_`)) continue;
      timer.destroy();
      DelayUtil.clearDelay(fullKey);
    }
  }

  /** Removes a key, so that it can be requested again. */
  static clearDelay(fullKey: string): void {
    DelayUtil._timerList.delete(fullKey);
  }
}
