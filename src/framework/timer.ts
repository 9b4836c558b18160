import type { ClockTimer } from '#platform/time/clock';
import { frames } from '#platform/time/time';
import type { Callback } from './callback';
import { CallerIndex } from './caller-index';

/**
 * Calls a function on its caller after a delay, once or repeatedly. Runs on the frame clock: it fires at most once per
 * frame, and timers with equal delays fire in the order started.
 *
 * ```ts
 * this.countdown = Timer.getTimer(this.showTime, this, 1000, -1);
 * this.countdown.start();
 * ```
 */
export class Timer {
  /** Set by `destroy`. A destroyed timer can't be started until this is cleared or `init` is called. */
  destroyed = false;

  protected readonly clock = frames;

  private static readonly running = new CallerIndex<Timer>();

  private callback: (() => unknown) | undefined;
  private caller: unknown;
  private delay = 0;
  private repeat = 1;
  private current: ClockTimer | undefined;

  /**
   * Creates a timer. Call `start` to run it.
   *
   * @param callback - can be omitted if only the time left is of interest
   * @param delay - milliseconds before each call
   * @param repeat - number of calls; -1 for no limit
   */
  static getTimer<Caller>(
    callback: Callback<Caller> | undefined,
    caller: Caller,
    delay: number,
    repeat = 1,
  ): Timer {
    return new Timer().init(callback, caller, delay, repeat);
  }

  /** Stops all timers that call their function on this caller, frame timers included. */
  static stopTimerByCaller(caller: unknown): void {
    for (const timer of Timer.running.of(caller)) timer.stop();
  }

  /** Milliseconds until the next call; 0 if the timer isn't running. */
  get Time(): number {
    return this.current ? Math.max(this.current.at - this.clock.now, 0) : 0;
  }

  /** Returns the time until the next call as a countdown: "00:01:30". */
  getTime(): string {
    const seconds = Math.ceil(this.Time / 1000);
    const parts = [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60];
    return parts.map(part => String(part).padStart(2, '0')).join(':');
  }

  /** Stops the timer and sets new values. See `getTimer` for the parameters. */
  init<Caller>(callback: Callback<Caller> | undefined, caller: Caller, delay: number, repeat = 1): this {
    this.stop();
    this.destroyed = false;
    this.callback = callback?.bind(caller);
    this.caller = caller;
    this.delay = delay;
    this.repeat = repeat;
    return this;
  }

  /** Starts or restarts the timer. */
  start(): void {
    this.stop();
    if (this.destroyed) return;
    Timer.running.add(this.caller, this);
    this.current = this.clock.after(this.delay, () => this.fire(), this.repeat);
  }

  stop(): void {
    this.current?.stop();
    this.current = undefined;
    Timer.running.remove(this.caller, this);
  }

  destroy(): void {
    this.stop();
    this.destroyed = true;
  }

  private fire(): void {
    // Reset before the last call, so that the callback can start the timer again.
    if (this.current?.stopped) this.stop();
    this.callback?.();
  }
}
