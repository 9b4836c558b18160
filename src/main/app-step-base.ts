const nothing = (): void => {};

/**
 * One step of the start. Its first callback runs once, the second every frame until the step exits.
 *
 * ```ts
 * step.init('engine');
 * step.setCallback(() => loadEngine(), () => engineReady && step.exitWrap());
 * step.enterWrap();
 * ```
 */
export class AppStepBase {
  name = '';
  private started = false;
  private enter = nothing;
  private poll: (elapsed: number) => void = nothing;

  /** Resets the object to a new step with this name. */
  init(name: string): void {
    this.name = name;
    this.started = false;
    this.setCallback(nothing, nothing);
  }

  setCallback(enter: () => void, poll: (elapsed: number) => void): void {
    this.enter = enter;
    this.poll = poll;
  }

  enterWrap(): void {
    this.started = true;
    this.enter();
  }

  updateWrap(elapsed: number): void {
    if (this.started) this.poll(elapsed);
  }

  exitWrap(): void {
    this.started = false;
  }
}
