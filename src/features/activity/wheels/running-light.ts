import type { Timer } from '#framework/timer';
import type { ToolSet } from '#framework/tool-set';
import type { Component } from '#platform/ui/component';

const idleStep = 680;
const tick = 50;
/** So many steps take a tick each at first. */
const fastSteps = 20;
/** How many ticks each step takes after them. */
const ticksOfSlowStep = 4;
/** After this many steps, less one round, it stops as soon as it comes to the field that was won. */
const usualSteps = 30;
/** The field where it rests is seen for a while before anything covers it. */
const rest = 1000;

/**
 * The light that runs around the fields of a wheel: slowly as long as nobody draws, then fast until it rests on what was
 * won. The page 选中 of a field lights it. Fields are counted from 0.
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

  /** @param view - the light goes out with it */
  constructor(
    private readonly view: { readonly toolSet: ToolSet },
    private readonly fields: readonly Component[],
  ) {}

  /** Goes on to the next field every now and then. */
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

  /** Puts it out. */
  stop(): void {
    this.view.toolSet.removeTimer(this.timer);
    this.show(undefined);
  }

  /** Runs round from the first field until it rests on this one. There it stays. */
  runTo(field: number, { onRest, onEnd }: { onRest?: () => void; onEnd: () => void }): void {
    this.stop();
    const { toolSet } = this.view;
    const fewestSteps = usualSteps - this.fields.length;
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
        if (steps < fewestSteps || this.at !== field) return;
        this.restOn(field);
        onRest?.();
        toolSet.addDelay(rest, onEnd, this);
      },
      this,
    );
  }

  /** Lights a field at once. */
  restOn(field: number): void {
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
