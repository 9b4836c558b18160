const nothing = (): void => {};

/**
 * One step of the start: something begun once and then asked every frame whether it is done.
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

  /** Makes it a new step of this name. */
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
