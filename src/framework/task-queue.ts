/**
 * Runs asynchronous tasks strictly one after another, in the order queued.
 *
 * ```ts
 * const view = await this.queue.queue(this, () => this.open(proxy));
 * ```
 *
 * A task that fails rejects its own promise, and the next one starts. Deadlock: a task must not await another task of
 * its own queue.
 */
export class TaskQueue {
  private unfinished = 0;
  private last: Promise<void> = Promise.resolve();

  /** Whether a task is running or queued. */
  getIsRunning(): boolean {
    return this.unfinished > 0;
  }

  /** Adds a task. Returns its result. */
  async queue<Caller, Result>(
    caller: Caller,
    task: (this: Caller) => Result | Promise<Result>,
  ): Promise<Result> {
    const previous = this.last;
    let startNext = (): void => {};
    this.last = new Promise(resolve => {
      startNext = resolve;
    });
    this.unfinished++;
    await previous;
    try {
      return await task.call(caller);
    } finally {
      this.unfinished--;
      startNext();
    }
  }
}
