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
  rest?: number;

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
 *   rest: 350,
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
  private isActing = false;
  private pause: ClockTimer | undefined;

  constructor(private readonly rounds: RepetitionOptions) {}

  get isRunning(): boolean {
    return this.running;
  }

  start(): void {
    if (this.running || !(this.isActing || this.rounds.isPossible())) return;
    this.setRunning(true);
    if (!this.isActing) this.prepare();
  }

  stop(): void {
    if (!this.running) return;
    this.pause?.stop();
    this.setRunning(false);
  }

  private setRunning(isRunning: boolean): void {
    this.running = isRunning;
    this.rounds.onChange?.(isRunning);
  }

  private prepare(): void {
    this.after(this.rounds.preparationTime?.(), () => this.act());
  }

  private async act(): Promise<void> {
    this.isActing = true;
    const goesOn = await this.rounds.request().catch(error => {
      reportError(error);
      return false;
    });
    this.isActing = false;
    if (this.running) this.after(this.rounds.rest, () => this.next(goesOn));
  }

  private next(goesOn: boolean): void {
    if (goesOn && this.rounds.isPossible()) this.prepare();
    else this.stop();
  }

  private after(milliseconds = 0, then: () => void): void {
    if (milliseconds > 0) this.pause = frames.after(milliseconds, then);
    else then();
  }
}
