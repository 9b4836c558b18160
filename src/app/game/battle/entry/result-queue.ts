import { FW } from '#framework/fw';

/** Between two results, in milliseconds. */
const pause = 1000;

/**
 * Results that come together are shown one after another:
 *
 * ```ts
 * const defeats = new ResultQueue<BattleEnterParam>(battle => this.battleFail.load(battle));
 * defeats.add(battle);
 * // whenever that screen has closed
 * defeats.next();
 * ```
 */
export class ResultQueue<Result> {
  /** The first one is on the screen, or will be after the pause. */
  private results: Result[] = [];

  constructor(private readonly show: (result: Result) => void) {}

  add(result: Result): void {
    this.results.push(result);
    if (this.results.length === 1) this.show(result);
  }

  /** The result on the screen has been seen. */
  async next(): Promise<void> {
    const { results } = this;
    results.shift();
    if (!results.length) return;
    await FW.Task.delay(pause);
    // All may have been called off meanwhile.
    if (results === this.results) this.show(results[0]);
  }

  clear(): void {
    this.results = [];
  }
}
