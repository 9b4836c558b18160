import { guarded } from '../guarded';

const nothing = (): void => {};

/** A call that a {@link Clock} will make; `stop()` calls it off. */
export class ClockTimer {
  /** Clock time of the next call. */
  at = 0;
  /** Position among timers due at the same time. */
  order = 0;
  stopped = false;

  constructor(
    readonly every: number,
    /** Calls still to make; below 0 there is no end. */
    public left: number,
    public run: () => void,
  ) {}

  stop(): void {
    this.stopped = true;
    // The clock forgets the timer only when it is due, maybe in weeks: let go now of what the call holds.
    this.run = nothing;
  }
}

/**
 * Time that moves only when it is turned: by the renderer once a frame, by the host's timers, or by hand
 * in a test, where weeks pass in microseconds.
 *
 * ```ts
 * const clock = new Clock();
 * clock.after(1000, () => console.log('once'));
 * clock.after(1, () => console.log('every turn'), -1);
 * clock.turn(16);
 * ```
 *
 * Timers that are due together fire in the order in which they were made. A timer fires at most once a turn.
 */
export class Clock {
  now = 0;
  /** Told when a new timer is due before all others, so that a driver can wake up in time. */
  onSooner: ((at: number) => void) | undefined;
  /** How long ago the last turn was: a driver that turns only when a timer is due says so here. */
  sinceTurn: () => number = () => 0;

  private readonly heap: ClockTimer[] = [];
  private readonly listeners = new Set<(elapsed: number) => void>();
  private made = 0;

  /** Calls `run` after `ms`, and again after every further `ms` until it was called `times` times. */
  after(ms: number, run: () => void, times = 1): ClockTimer {
    const timer = new ClockTimer(Math.max(ms || 0, 0), times, run);
    timer.at = this.now + this.sinceTurn() + timer.every;
    this.push(timer);
    if (this.heap[0] === timer) this.onSooner?.(timer.at);
    return timer;
  }

  /** Calls `listener` at the end of every turn. Returns what ends that. */
  everyTurn(listener: (elapsed: number) => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  /** When the next timer is due; `Infinity` without timers. */
  get nextAt(): number {
    return this.heap[0]?.at ?? Number.POSITIVE_INFINITY;
  }

  /** Timers and listeners alive: what a test compares to find a leak. */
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
