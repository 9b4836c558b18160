import { guarded } from '../guarded';

const nothing = (): void => {};

/** A scheduled call of a {@link Clock}. `stop()` cancels it. */
export class ClockTimer {
  /** Clock time of the next call in milliseconds. */
  at = 0;
  /** Breaks ties between timers that are due at the same time. */
  order = 0;
  stopped = false;

  constructor(
    readonly every: number,
    /** Number of remaining calls; negative for no limit. */
    public left: number,
    public run: () => void,
  ) {}

  stop(): void {
    this.stopped = true;
    // A stopped timer stays in the heap until it is due, so free the callback's memory now.
    this.run = nothing;
  }
}

/**
 * A clock that advances only when `turn` is called: by the renderer once per frame, by the host's timers, or by a test,
 * where weeks pass in microseconds.
 *
 * ```ts
 * const clock = new Clock();
 * clock.after(1000, () => console.log('once'));
 * clock.after(1, () => console.log('every turn'), -1);
 * clock.turn(16);
 * ```
 *
 * Timers that are due together fire in the order created. A timer fires at most once per turn.
 */
export class Clock {
  now = 0;
  /** Called when a new timer is due before all others, so that the code that drives the clock can wake up in time. */
  onEarlierTimer: ((at: number) => void) | undefined;
  /** Returns the milliseconds since the last turn. Set by a driver that turns the clock only when a timer is due. */
  sinceTurn: () => number = () => 0;

  private readonly heap: ClockTimer[] = [];
  private readonly listeners = new Set<(elapsed: number) => void>();
  private made = 0;

  /**
   * Calls `run` after `ms` milliseconds.
   *
   * @param times - number of calls, `ms` apart; negative for no limit
   */
  after(ms: number, run: () => void, times = 1): ClockTimer {
    const timer = new ClockTimer(Math.max(ms || 0, 0), times, run);
    timer.at = this.now + this.sinceTurn() + timer.every;
    this.push(timer);
    if (this.heap[0] === timer) this.onEarlierTimer?.(timer.at);
    return timer;
  }

  /**
   * Calls `listener` at the end of every turn with the milliseconds since the last one. Returns a function that removes
   * it.
   */
  onTick(listener: (elapsed: number) => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  /** Clock time at which the next timer is due; `Infinity` without timers. */
  get nextAt(): number {
    return this.heap[0]?.at ?? Number.POSITIVE_INFINITY;
  }

  /** Number of active timers and listeners. Tests compare it to find leaks. */
  get size(): number {
    return this.heap.filter(timer => !timer.stopped).length + this.listeners.size;
  }

  turn(elapsed: number): void {
    this.now += elapsed;
    for (const timer of this.takeDue()) this.fire(timer);
    for (const listener of [...this.listeners]) {
      if (this.listeners.has(listener)) guarded(() => listener(elapsed));
    }
  }

  private takeDue(): ClockTimer[] {
    const due: ClockTimer[] = [];
    while (this.heap.length && this.heap[0].at <= this.now) due.push(this.pop());
    return due;
  }

  private fire(timer: ClockTimer): void {
    if (timer.stopped) return;
    if (timer.left >= 0 && --timer.left <= 0) timer.stopped = true;
    guarded(timer.run);
    if (timer.stopped) return;
    const next = timer.at + timer.every;
    timer.at = next > this.now ? next : this.now + timer.every;
    this.push(timer);
  }

  private push(timer: ClockTimer): void {
    timer.order = this.made++;
    const heap = this.heap;
    let at = heap.push(timer) - 1;
    while (at > 0) {
      const above = (at - 1) >> 1;
      if (!isBefore(heap[at], heap[above])) break;
      [heap[at], heap[above]] = [heap[above], heap[at]];
      at = above;
    }
  }

  private pop(): ClockTimer {
    const heap = this.heap;
    const first = heap[0];
    const last = heap.pop()!;
    if (!heap.length) return first;
    heap[0] = last;
    for (let at = 0; ; ) {
      const left = 2 * at + 1;
      const right = left + 1;
      let least = at;
      if (left < heap.length && isBefore(heap[left], heap[least])) least = left;
      if (right < heap.length && isBefore(heap[right], heap[least])) least = right;
      if (least === at) return first;
      [heap[at], heap[least]] = [heap[least], heap[at]];
      at = least;
    }
  }
}

function isBefore(a: ClockTimer, b: ClockTimer): boolean {
  return a.at < b.at || (a.at === b.at && a.order < b.order);
}
