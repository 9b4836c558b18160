import type { ClockTimer } from '#platform/time/clock';
import { frames } from '#platform/time/time';

/** Options of {@link Repetition}. */
interface RepetitionOptions {
  /**
   * Returns whether the player can afford another round, and tells him what is missing if not. Called before each
   * round, including the first.
   */
  isPossible(): boolean;

  /**
   * Returns the milliseconds before a round's request, for example for forging a piece. Called at the start of each
   * round. Default: 0.
   */
  preparationTime?(): number;

  /**
   * Sends the request and returns whether to continue after its answer. Return false after a refusal or a good result.
   */
  request(): Promise<boolean>;

  /** Milliseconds to pause after each answer, so that the player can follow. Default: 0. */
  pauseTime?: number;

  /** Called when it starts or stops, to update the buttons. */
  onChange?(isRunning: boolean): void;
}

/**
 * Repeats a request until it is stopped or can't go on. For buttons such as automatic levelling or forging.
 *
 * ```ts
 * private readonly levelling = new Repetition({
 *   isPossible: () => this.canLevelUp(),
 *   request: () => DI.ModelMgr.ModelPet.CmdMagicCubeLevelUpReqMsg(true),
 *   pauseTime: 350,
 *   onChange: isRunning => this.com.setSelectedPage('自动', isRunning),
 * });
 *
 * // in `enter` of a screen, or in `afterEnterGame` of a model if it should continue after its screens close
 * this.onClose(() => this.levelling.stop());
 * // when the player taps
 * this.levelling.start();
 * ```
 *
 * Only one request is pending at a time. It survives a lost connection, and the repetition then continues by itself.
 * `stop` cancels a round that hasn't sent its request yet. A sent request is still answered; if `start` is called
 * before that, the repetition continues from there.
 */
export class Repetition {
  private running = false;
  private isRequesting = false;
  private pause: ClockTimer | undefined;

  constructor(private readonly options: RepetitionOptions) {}

  get isRunning(): boolean {
    return this.running;
  }

  start(): void {
    if (this.running || !(this.isRequesting || this.options.isPossible())) return;
    this.setRunning(true);
    if (!this.isRequesting) this.prepare();
  }

  stop(): void {
    if (!this.running) return;
    this.pause?.stop();
    this.setRunning(false);
  }

  private setRunning(isRunning: boolean): void {
    this.running = isRunning;
    this.options.onChange?.(isRunning);
  }

  private prepare(): void {
    this.after(this.options.preparationTime?.(), () => this.sendRequest());
  }

  private async sendRequest(): Promise<void> {
    this.isRequesting = true;
    const shouldContinue = await this.options.request().catch(error => {
      reportError(error);
      return false;
    });
    this.isRequesting = false;
    if (this.running) this.after(this.options.pauseTime, () => this.next(shouldContinue));
  }

  private next(shouldContinue: boolean): void {
    if (shouldContinue && this.options.isPossible()) this.prepare();
    else this.stop();
  }

  private after(milliseconds = 0, then: () => void): void {
    if (milliseconds > 0) this.pause = frames.after(milliseconds, then);
    else then();
  }
}
