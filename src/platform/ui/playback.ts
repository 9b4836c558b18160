import type { Clock } from '../time/clock';
import { frames } from '../time/time';

interface PlaybackOptions {
  /** Whether the animated object no longer exists. Playback stops then. */
  isGone(): boolean;
  /** Called every frame with the range of seconds that has passed within the current run. */
  onTime(from: number, to: number): void;
  /** Clock for endless playback. Default: the frame clock. */
  endlessClock?: Clock;
}

/** The timeline of transitions and clips: runs once, several times or endlessly. */
export class Playback {
  timeScale = 1;

  private at = 0;
  private runsLeft = 0;
  private onEnd: (() => void) | undefined;
  private stopTicks: (() => void) | undefined;

  constructor(
    private readonly duration: number,
    private readonly options: PlaybackOptions,
  ) {}

  get playing(): boolean {
    return !!this.stopTicks;
  }

  /**
   * Starts from the beginning.
   *
   * @param times - number of runs; below 1 for endless
   */
  start(times: number, onEnd?: () => void): void {
    this.stop();
    this.at = 0;
    this.runsLeft = times < 1 ? Number.POSITIVE_INFINITY : times;
    this.onEnd = onEnd;
    const clock = (times < 1 && this.options.endlessClock) || frames;
    this.stopTicks = clock.onTick(elapsed => this.turn(elapsed / 1000));
    this.options.onTime(0, 0);
  }

  stop(): void {
    this.stopTicks?.();
    this.stopTicks = undefined;
  }

  /** Jumps to the end of the current run and stops. */
  finish(): void {
    if (!this.playing) return;
    this.options.onTime(this.at, this.duration);
    this.stop();
  }

  private turn(elapsed: number): void {
    if (this.options.isGone()) {
      this.stop();
      return;
    }
    const from = this.at;
    this.at = Math.min(from + elapsed * this.timeScale, this.duration);
    this.options.onTime(from, this.at);
    if (this.at < this.duration || !this.playing) return;
    this.at = 0;
    if (--this.runsLeft > 0) return;
    this.stop();
    this.onEnd?.();
  }
}
