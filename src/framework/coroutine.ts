/** What a coroutine waits for: it is asked at every update, and the coroutine goes on when it holds. */
type Wait = () => unknown;

/** The steps of a coroutine. Between them it yields what it waits for, or runs others with `yield*`. */
export type Steps = Generator<Wait, void, void>;

/**
 * Something that takes its time and may be broken off at any moment. What stands in a `finally` is done then, too.
 *
 * ```ts
 * *march(): Steps {
 *   this.team.start();
 *   yield () => this.team.hasArrived;
 *   this.fight();
 * }
 * …
 * this.march = Coroutine.getOrCreate(this.march(), this.rest.bind(this)).start();
 * // every frame
 * this.march.update();
 * ```
 */
export class Coroutine {
  private wait: Wait | undefined;
  private isAdvancing = false;
  private isOver = false;

  private constructor(
    private readonly steps: Steps,
    private readonly onEnd?: () => void,
  ) {}

  /** @param onEnd - called once, however it ends */
  static getOrCreate(steps: Steps, onEnd?: () => void): Coroutine {
    return new Coroutine(steps, onEnd);
  }

  /** Goes on to the first wait. */
  start(): this {
    this.advance();
    return this;
  }

  /** Goes on if it waits for nothing more. */
  update(): void {
    if (this.wait && !this.isAdvancing) this.advance();
  }

  /** Breaks it off. One of its own steps may do so: it is the last one then. */
  recover(): void {
    if (this.isOver) return;
    this.isOver = true;
    if (!this.isAdvancing) this.end();
  }

  private advance(): void {
    this.isAdvancing = true;
    try {
      while (!this.isOver && (!this.wait || this.wait())) {
        const { done, value } = this.steps.next();
        this.wait = value ?? undefined;
        if (done) this.isOver = true;
      }
    } catch (error) {
      this.isOver = true;
      throw error;
    } finally {
      this.isAdvancing = false;
      if (this.isOver) this.end();
    }
  }

  private end(): void {
    this.wait = undefined;
    try {
      this.steps.return();
    } finally {
      this.onEnd?.();
    }
  }
}
