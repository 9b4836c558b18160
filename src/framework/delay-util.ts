import type { Callback } from './callback';
import { Func } from './func';
import { Timer } from './timer';

/** What asks for a delayed call: anything that knows its class name. */
interface DelayOwner {
  readonly className: string;
}

/**
 * Turns a burst of requests into one call.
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
   * Calls the function on its owner after the delay. Until then, further requests with the same key from any
   * object of the owner's class are dropped.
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
          // The function may have cleared its key and asked anew.
          if (DelayUtil._timerList.get(fullKey) === timer) DelayUtil.clearDelay(fullKey);
        }
      },
      // Not a timer of the owner: to stop all of those would leave the key pending for ever.
      DelayUtil,
      delay,
    );
    DelayUtil._timerList.set(fullKey, timer);
    timer.start();
  }

  /** Calls off everything that objects of the owner's class have asked for. */
  static clearDelayCallFunc(owner: DelayOwner): void {
    for (const [fullKey, timer] of DelayUtil._timerList) {
      if (!fullKey.startsWith(`${owner.className}_`)) continue;
      timer.destroy();
      DelayUtil.clearDelay(fullKey);
    }
  }

  /** Forgets one key, so that it can be asked for again. */
  static clearDelay(fullKey: string): void {
    DelayUtil._timerList.delete(fullKey);
  }
}
