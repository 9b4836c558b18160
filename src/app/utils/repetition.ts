import type { ClockTimer } from '#platform/time/clock';
import { frames } from '#platform/time/time';

/** What is repeated, in rounds. */
interface Rounds {
  /**
   * Whether there are the means for another round. It is asked before each, the first included, and tells the player
   * what is missing.
   */
  isPossible(): boolean;

  /** Milliseconds that a round takes before its request: the forging of a piece. It is asked as the round begins. */
  preparation?(): number;

  /** Sends the request, waits for its answer and gives whether to go on: not after a refusal or a better find. */
  act(): Promise<boolean>;

  /** Milliseconds to rest after each answer, so that the player can follow. */
  rest?: number;

  /** Draws the keys that start and stop it. */
  changed?(isRunning: boolean): void;
}

/**
 * Does something again and again on its own until it is stopped or can't go on: levelling, forging, courting.
 *
 * ```ts
 * private readonly levelling = new Repetition({
 *   isPossible: () => this.canLevelUp(),
 *   act: () => DI.ModelMgr.ModelPet.CmdMagicCubeLevelUpReqMsg(true),
 *   rest: 350,
 *   changed: isRunning => this.com.setSelectedPage('自动', isRunning),
 * });
 *
 * // in `enter` of a screen, or in `afterEnterGame` of a model if it is to outlive its screens
 * this.onClose(() => this.levelling.stop());
 * // when the player taps
 * this.levelling.start();
 * ```
 *
 * There is never more than one request on its way. One that a lost connection holds up is answered after the
 * reconnection, and the round goes on from there: nobody has to start it again. A stop calls back what is being prepared
 * but not what is sent; whoever starts anew before that answer goes on with it.
 */
export class Repetition {
  private running = false;
  private isActing = false;
  private pause: ClockTimer | undefined;

  constructor(private readonly rounds: Rounds) {}

  get isRunning(): boolean {
    return this.running;
  }

  start(): void {
    if (this.running || !(this.isActing || this.rounds.isPossible())) return;
    this.turn(true);
    if (!this.isActing) this.prepare();
  }

  stop(): void {
    if (!this.running) return;
    this.pause?.stop();
    this.turn(false);
  }

  private turn(isRunning: boolean): void {
    this.running = isRunning;
    this.rounds.changed?.(isRunning);
  }

  private prepare(): void {
    this.after(this.rounds.preparation?.(), () => this.act());
  }

  private async act(): Promise<void> {
    this.isActing = true;
    const goesOn = await this.rounds.act().catch(error => {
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
