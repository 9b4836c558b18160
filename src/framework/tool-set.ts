import type { Callback } from './callback';
import { Timer } from './timer';
import { type BeatListener, UpdateBeat } from './update-beat';

/**
 * The timers of one owner, removed together.
 *
 * ```ts
 * this.toolSet = ToolSet.createToolSet();
 * this.toolSet.addTimer(1000, this.showCountdown, this);
 * // on exit
 * ToolSet.destroyToolSet(this.toolSet);
 * ```
 */
export class ToolSet {
  private readonly timers = new Set<Timer>();
  private readonly delays = new Set<Timer>();
  private readonly beats = new Set<BeatListener>();

  static createToolSet(): ToolSet {
    return new ToolSet();
  }

  /** Removes all timers of the set. */
  static destroyToolSet(set: ToolSet | null | undefined): void {
    set?.removeAll();
  }

  /** Calls the function every `interval` milliseconds, for the first time after one interval. */
  addTimer<Caller>(interval: number, callback: Callback<Caller>, caller: Caller): Timer {
    const timer = Timer.getTimer(callback, caller, interval, -1);
    this.timers.add(timer);
    timer.start();
    return timer;
  }

  /** Calls the function once after `delay` milliseconds. */
  addDelay<Caller>(delay: number, callback: Callback<Caller>, caller: Caller): Timer {
    const timer = Timer.getTimer(
      () => {
        this.delays.delete(timer);
        callback.call(caller);
      },
      caller,
      delay,
    );
    this.delays.add(timer);
    timer.start();
    return timer;
  }

  /** Calls the function every frame with the milliseconds since the last frame. */
  addUpdateFrame<Caller>(callback: Callback<Caller, [elapsed: number]>, caller: Caller): void {
    this.beats.add(UpdateBeat.addListener(callback, caller));
  }

  /** Destroys a timer of the set, whether from `addTimer` or `addDelay`. */
  removeTimer(timer: Timer | null | undefined): void {
    if (!timer) return;
    timer.destroy();
    this.timers.delete(timer);
    this.delays.delete(timer);
  }

  removeAllTimer(): void {
    for (const timer of this.timers) this.removeTimer(timer);
  }

  removeAllDelay(): void {
    for (const timer of this.delays) this.removeTimer(timer);
  }

  removeAll(): void {
    this.removeAllTimer();
    this.removeAllDelay();
    for (const beat of this.beats) UpdateBeat.removeListener(beat);
    this.beats.clear();
  }
}
