/**
 * Runs asynchronous tasks strictly one after another, in the order queued.
 *
 * ```ts
 * const view = await this.queue.queue(this, () => this.open(proxy));
 * ```
 *
 * A task that fails rejects its own promise, and the next one starts. A task must not await another task of
 * its own queue: neither would end.
 */
export class TaskQueue {
  private unfinished = 0;
  private last: Promise<unknown> = Promise.resolve();

  /** Whether a task runs or is about to. */
  getIsRunning(): boolean {
    return this.unfinished > 0;
  }

  /** Appends a task. The promise settles as the task does. */
  queue<Caller, Result>(caller: Caller, task: (this: Caller) => Result | Promise<Result>): Promise<Result> {
    this.unfinished++;
    const result = this.last.then(() => task.call(caller)).finally(() => this.unfinished--);
    this.last = result.catch(() => {});
    return result;
  }
}
