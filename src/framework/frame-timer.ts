import type { Callback } from './callback';
import { frameCount } from './frame-count';
import { Timer } from './timer';

/** A {@link Timer} whose delay and remaining time are counted in frames. */
export class FrameTimer extends Timer {
  protected override readonly clock = frameCount;

  /**
   * ```ts
   * this.check = FrameTimer.getFrameTimer(this.checkUpdate, this, 1, -1);
   * this.check.start();
   * ```
   */
  static getFrameTimer<Caller>(
    callback: Callback<Caller> | undefined,
    caller: Caller,
    frames: number,
    repeat = 1,
  ): FrameTimer {
    return new FrameTimer().init(callback, caller, frames, repeat);
  }
}
