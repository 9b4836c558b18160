import type { Callback } from './callback';
import { frameCount } from './frame-count';
import { Timer } from './timer';

/** A {@link Timer} that counts frames in place of milliseconds. */
export class FrameTimer extends Timer {
  protected override readonly clock = frameCount;

  /**
   * Creates a timer with a delay in frames.
   *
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
