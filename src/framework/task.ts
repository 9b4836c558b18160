import type { Clock } from '#platform/time/clock';
import { frames, timers } from '#platform/time/time';
import type { Callback } from './callback';
import { frameCount } from './frame-count';

/**
 * Promises of delays and conditions, reached as `FW.Task`. They resolve even if the caller was destroyed meanwhile, so
 * check `isValid` afterwards.
 *
 * ```ts
 * await FW.Task.delay(100);
 * if (!this.isValid) return;
 * ```
 */
export class Task {
  static readonly instance = new Task(frames);

  /** Uses the host's timers, which also run while the page is hidden and no frames are drawn. */
  static readonly whileHidden = new Task(timers);

  constructor(private readonly clock: Clock) {}

  /** Resolves after this many milliseconds, at the next tick of the clock. */
  delay(ms: number): Promise<void> {
    return new Promise(resolve => this.clock.after(ms, resolve));
  }

  /** Resolves after this many frames. 0 waits for the next frame, like 1. */
  delayFrame(count: number): Promise<void> {
    return new Promise(resolve => frameCount.after(count, resolve));
  }

  /**
   * Resolves when the predicate returns a truthy value. Checks it immediately and then every frame.
   *
   * @param interval - milliseconds between two checks. Default: every frame.
   * @param limit - timeout in milliseconds, after which the promise resolves anyway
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
