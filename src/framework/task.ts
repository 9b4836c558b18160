import type { Clock } from '#platform/time/clock';
import { frames, timers } from '#platform/time/time';
import type { Callback } from './callback';
import { frameCount } from './frame-count';

/**
 * Waits to be awaited, reached as `FW.Task`. A wait always ends, also when whoever waits was destroyed
 * meanwhile: look at `isValid` after it.
 *
 * ```ts
 * await FW.Task.delay(100);
 * if (!this.isValid) return;
 * ```
 */
export class Task {
  static readonly instance = new Task(frames);

  /** Waits on the host's timers: they also end while the page is hidden and no frame is drawn. */
  static readonly whileHidden = new Task(timers);

  constructor(private readonly clock: Clock) {}

  /** Ends after so many milliseconds, with a frame. */
  delay(ms: number): Promise<void> {
    return new Promise(resolve => this.clock.after(ms, resolve));
  }

  /** Ends after so many frames; 0 as well as 1 waits for the next one. */
  delayFrame(count: number): Promise<void> {
    return new Promise(resolve => frameCount.after(count, resolve));
  }

  /**
   * Ends as soon as the predicate holds, which is asked at once and then every frame.
   *
   * @param interval - milliseconds between two questions, when every frame is too often
   * @param limit - milliseconds after which the wait ends anyway
   */
  async waitUntil<Caller>(
    predicate: Callback<Caller>,
    caller?: Caller,
    interval = 0,
    limit = Number.POSITIVE_INFINITY,
  ): Promise<void> {
    const end = this.clock.now + this.clock.sinceTurn() + limit;
    while (!predicate.call(caller as Caller) && this.clock.now < end) await this.delay(interval);
  }
}
