import { slowFrames } from '../time/time';
import type { Component } from './component';
import type { PageChange, TransitionData, TransitionStep } from './design-data';
import { easing } from './easings';
import { applyPageChange } from './page-effects';
import { Playback } from './playback';
import type { UIObject } from './ui-object';

interface TransitionOptions {
  /** How often it runs; −1 for ever. */
  times?: number;
  /** Called when it ran as often as asked, not when it is stopped. */
  onEnd?: () => void;
}

/**
 * A named movement of a component's children, as its design gives it.
 *
 * ```ts
 * com.tmt('t0').play({ onEnd: () => this.unload() });
 * com.tmt('t1').play({ times: -1 });
 * ```
 */
export class Transition {
  /** Plays a sound by its key. The application sets it. */
  static playSound: (key: string) => void = () => {};

  /** Seconds that one run takes at normal speed. */
  readonly totalDuration: number;

  private readonly playback: Playback;
  /** Where the steps of this run began. */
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
      endless: slowFrames,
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

  /** Starts it when the design says that it plays as soon as the component exists. */
  playByItself(): void {
    if (this.data.auto) this.play({ times: this.data.auto });
  }

  /** Starts it anew if it plays by itself once. */
  playEntrance(): void {
    if (this.data.auto && this.data.auto > 0) this.playByItself();
  }

  /** Stops where it is; with `complete` everything first jumps to where it would end. */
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
