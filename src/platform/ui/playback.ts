import type { Clock } from '../time/clock';
import { frames } from '../time/time';

interface PlaybackOptions {
  /** Whether what it moves no longer exists. */
  isGone(): boolean;
  /** Called every frame with the span of seconds, within one run, that passed. */
  onTime(from: number, to: number): void;
  /** Turns what runs for ever, if the frame clock doesn't. */
  endless?: Clock;
}

/** Runs through a stretch of time once, several times or for ever: what transitions and clips share. */
export class Playback {
  timeScale = 1;

  private at = 0;
  private runsLeft = 0;
  private onEnd: (() => void) | undefined;
  private endTurns: (() => void) | undefined;

  constructor(
    private readonly duration: number,
    private readonly options: PlaybackOptions,
  ) {}

  get playing(): boolean {
    return !!this.endTurns;
  }

  /** Starts from the beginning; `times` below 1 never ends. */
  start(times: number, onEnd?: () => void): void {
    this.stop();
    this.at = 0;
    this.runsLeft = times < 1 ? Number.POSITIVE_INFINITY : times;
    this.onEnd = onEnd;
    const clock = (times < 1 && this.options.endless) || frames;
    this.endTurns = clock.everyTurn(elapsed => this.turn(elapsed / 1000));
    this.options.onTime(0, 0);
  }

  stop(): void {
    this.endTurns?.();
    this.endTurns = undefined;
  }

  /** Jumps to the end of the run and stops there. */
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
