import { slowFrames } from '../time/time';
import type { Component } from './component';
import type { PageChange, TransitionData, TransitionStep } from './design-data';
import { easing } from './easings';
import { applyPageChange } from './page-effects';
import { Playback } from './playback';
import type { UIObject } from './ui-object';

interface TransitionOptions {
  /** Number of runs; −1 for endless. Default: as designed, else 1. */
  times?: number;
  /** Called after the last run, but not after `stop`. */
  onEnd?: () => void;
}

/**
 * A named animation of a component's children, as designed.
 *
 * ```ts
 * com.tmt('t0').play({ onEnd: () => this.unload() });
 * com.tmt('t1').play({ times: -1 });
 * ```
 */
export class Transition {
  /** Plays a sound by its key. Set by the application. */
  static playSound: (key: string) => void = () => {};

  /** Seconds of one run at normal speed. */
  readonly totalDuration: number;

  private readonly playback: Playback;
  /** Values at the start of each step in the current run. */
  private readonly starts = new Map<TransitionStep, PageChange>();

  constructor(
    readonly name: string,
    private readonly data: TransitionData,
    private readonly owner: Component,
  ) {
    this.totalDuration = Math.max(0, ...data.steps.map(step => step.at + (step.duration ?? 0)));
    this.playback = new Playback(this.totalDuration, {
      isGone: () => owner.destroyed,
      onTime: (from, to) => this.run(from, to),
      endlessClock: slowFrames,
    });
  }

  get playing(): boolean {
    return this.playback.playing;
  }

  get timeScale(): number {
    return this.playback.timeScale;
  }
  set timeScale(scale: number) {
    this.playback.timeScale = scale;
  }

  play({ times = this.data.times ?? 1, onEnd }: TransitionOptions = {}): void {
    this.playback.start(times, onEnd);
  }

  /** Called when the component is created. Starts the transition if the design says so. */
  playByItself(): void {
    if (this.data.auto) this.play({ times: this.data.auto });
  }

  /** Restarts the transition if it plays automatically and isn't endless. */
  playEntrance(): void {
    if (this.data.auto && this.data.auto > 0) this.playByItself();
  }

  /** Stops the transition. With `complete` it jumps to the end first. */
  stop(complete = false): void {
    if (complete) this.playback.finish();
    else this.playback.stop();
  }

  private run(from: number, to: number): void {
    if (from === 0) this.starts.clear();
    for (const step of this.data.steps) {
      const { at, duration = 0 } = step;
      if (at > to) continue;
      if (!this.starts.has(step)) this.begin(step);
      else if (at + duration < from) continue;
      this.move(step, duration ? Math.min((to - at) / duration, 1) : 1);
    }
  }

  private begin(step: TransitionStep): void {
    const target = this.target(step);
    if (!target) return;
    this.starts.set(step, { ...currentValues(target, step.to), ...step.from });
    if (step.sound) Transition.playSound(step.sound);
    if (step.transition) target.tmt(step.transition).play();
  }

  private move(step: TransitionStep, share: number): void {
    const target = this.target(step);
    const start = this.starts.get(step);
    if (!target || !start) return;
    const eased = easing(step.ease)(share);
    const change: Record<string, unknown> = {};
    for (const [key, end] of Object.entries(step.to)) {
      const begin = start[key as keyof PageChange];
      const moves = typeof end === 'number' && typeof begin === 'number';
      if (moves) change[key] = begin + (end - begin) * eased;
      else if (share === 1) change[key] = end;
    }
    applyPageChange(target, change);
  }

  private target(step: TransitionStep): UIObject | undefined {
    return step.child ? this.owner.tm(step.child) : this.owner;
  }
}

function currentValues(target: UIObject, wanted: PageChange): PageChange {
  const { x, y, width, height, alpha, rotation, scaleX: scale } = target;
  const all: PageChange = { x, y, width, height, alpha, rotation, scale };
  return Object.fromEntries(Object.keys(wanted).map(key => [key, all[key as keyof PageChange]]));
}
