import type { Timer } from '#framework/timer';
import type { ToolSet } from '#framework/tool-set';
import type { Component } from '#platform/ui/component';

const idleStep = 680;
const tick = 50;
/** Number of steps at full speed, one per tick. */
const fastSteps = 20;
/** Ticks per step after the fast ones. */
const ticksOfSlowStep = 4;
/** After this many steps less one round, the light stops as soon as it reaches the winning field. */
const usualSteps = 30;
/** Milliseconds between the light's stop and `onEnd`, which usually covers the board. */
const rest = 1000;

/**
 * Running light of a wheel. It moves slowly while idle, and fast during a draw until it stops on the winning field. The
 * page 选中 of a field lights it. Fields are counted from 0.
 *
 * ```ts
 * this.light = new RunningLight(this, fields);
 * this.light.idle();
 * this.light.runTo(answer.index, { onRest: () => this.showBoard(), onEnd: () => this.showPrize() });
 * ```
 */
export class RunningLight {
  private at = 0;
  private timer: Timer | undefined;

  /** @param view - its timers move the light, so the light stops when the view closes */
  constructor(
    private readonly view: { readonly toolSet: ToolSet },
    private readonly fields: readonly Component[],
  ) {}

  /** Moves on by one field at intervals. */
  idle(): void {
    this.stop();
    this.timer = this.view.toolSet.addTimer(
      idleStep,
      () => {
        this.at %= this.fields.length;
        this.show(this.at++);
      },
      this,
    );
  }

  /** Stops the light and switches it off. */
  stop(): void {
    this.view.toolSet.removeTimer(this.timer);
    this.show(undefined);
  }

  /** Runs from the first field on until it stops on `field`, which stays lit. */
  runTo(field: number, { onRest, onEnd }: { onRest?: () => void; onEnd: () => void }): void {
    this.stop();
    const { toolSet } = this.view;
    const minSteps = usualSteps - this.fields.length;
    let steps = 0;
    let ticks = 0;
    this.at = 0;
    this.timer = toolSet.addTimer(
      tick,
      () => {
        this.at %= this.fields.length;
        this.show(this.at);
        if (steps < fastSteps || ++ticks % ticksOfSlowStep === 0) {
          this.at++;
          steps++;
        }
        if (steps < minSteps || this.at !== field) return;
        this.lightAt(field);
        onRest?.();
        toolSet.addDelay(rest, onEnd, this);
      },
      this,
    );
  }

  /** Lights a field at once, without running there. */
  lightAt(field: number): void {
    this.stop();
    this.at = field;
    this.show(field);
  }

  has(field: number): boolean {
    return field in this.fields;
  }

  private show(lit: number | undefined): void {
    for (const [index, field] of this.fields.entries()) field.setSelectedPage('选中', index === lit);
  }
}
