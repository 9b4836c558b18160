import { FW } from '#framework/fw';

/** Milliseconds between two results. */
const resultDelay = 1000;

/**
 * Shows results one after another:
 *
 * ```ts
 * const defeats = new ResultQueue<BattleEnterParam>(battle => this.battleFail.load(battle));
 * defeats.add(battle);
 * // whenever that screen has closed
 * defeats.next();
 * ```
 */
export class ResultQueue<Result> {
  /** The first one is on the screen, or will be after the delay. */
  private results: Result[] = [];

  constructor(private readonly show: (result: Result) => void) {}

  add(result: Result): void {
    this.results.push(result);
    if (this.results.length === 1) this.show(result);
  }

  /** Called when the current result has closed. Shows the next one after a delay. */
  async next(): Promise<void> {
    const { results } = this;
    results.shift();
    if (!results.length) return;
    await FW.Task.delay(resultDelay);
    // `clear` may have been called during the delay.
    if (results === this.results) this.show(results[0]);
  }

  clear(): void {
    this.results = [];
  }
}
