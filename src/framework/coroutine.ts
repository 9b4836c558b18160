/** A condition that is checked at every update. The coroutine goes on when it returns a truthy value. */
type Wait = () => unknown;

/** The steps of a coroutine. Between them it yields the condition to wait for, or runs other steps with `yield*`. */
export type Steps = Generator<Wait, void, void>;

/**
 * A sequence of steps over several frames, which can be cancelled at any time. Its `finally` blocks run then, too.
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

  /** @param onEnd - called once, also after an error or `recover` */
  static getOrCreate(steps: Steps, onEnd?: () => void): Coroutine {
    return new Coroutine(steps, onEnd);
  }

  /** Runs the steps up to the first wait. */
  start(): this {
    this.advance();
    return this;
  }

  /** Runs further steps if the condition of the current wait is met. */
  update(): void {
    if (this.wait && !this.isAdvancing) this.advance();
  }

  /** Cancels the coroutine. If one of its own steps calls this, that step still finishes. */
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
