import { Component } from './component';
import type { ComponentData } from './design-data';
import { defineClass } from './factory';
import { showsSamples } from './samples';
import { Shape } from './shape';
import { Tween } from './tween';
import type { UIObject } from './ui-object';

/**
 * A progress bar that fills from the left. Its design has the filling as `bar` and may have a text `title` for the
 * numbers. A filling in the skin `barRun` changes to `barDone` when the bar is full.
 */
export class ProgressBar extends Component {
  private minValue = 0;
  private maxValue = 100;
  private current = 0;
  private filling: UIObject | undefined;
  private titleChild: UIObject | undefined;
  private emptyWidth = 0;
  private writesNumbers = false;
  private showsDone = false;

  override build(design: ComponentData): void {
    super.build(design);
    const { value = 0, max = 100, numbers } = design.userData ?? {};
    this.current = showsSamples() ? Number(value) : 0;
    this.maxValue = Number(max);
    this.writesNumbers = numbers === 1;
  }

  override setupAfterAdd(): void {
    this.filling = this.find('bar');
    this.titleChild = this.find('title');
    // Width of the frame at both sides: the difference between the bar and its full filling.
    this.emptyWidth = this.width - (this.filling?.width ?? 0);
    if (this.filling) this.filling.growth = undefined;
    // Sliders have a `grip` and never show `barDone`.
    this.showsDone = this.filling instanceof Shape && this.filling.skin === 'barRun' && !this.find('grip');
    this.fill();
    if (showsSamples()) this.writeNumbers();
  }

  get min(): number {
    return this.minValue;
  }
  set min(min: number) {
    this.minValue = min;
    this.fill();
  }

  get max(): number {
    return this.maxValue;
  }
  set max(max: number) {
    this.maxValue = max;
    this.fill();
    this.writeNumbers();
  }

  get value(): number {
    return this.current;
  }
  set value(value: number) {
    Tween.kill(this);
    this.show(value);
  }

  /** Animates the bar to a value. */
  tweenValue(value: number, seconds: number): Tween {
    Tween.kill(this);
    return Tween.to(this.current, value, seconds, {
      target: this,
      ease: 'linear',
      onStep: step => this.show(step),
    });
  }

  override get text(): string {
    return this.titleChild?.text ?? '';
  }
  override set text(text: string) {
    if (this.titleChild) this.titleChild.text = text;
    else super.text = text;
  }

  /** Filled share, from 0 to 1. */
  get share(): number {
    const range = this.maxValue - this.minValue;
    return range > 0 ? Math.min(Math.max((this.current - this.minValue) / range, 0), 1) : 0;
  }

  protected override resized(growthX: number, growthY: number): void {
    super.resized(growthX, growthY);
    this.fill();
  }

  protected show(value: number): void {
    this.current = value;
    this.fill();
    this.writeNumbers();
  }

  private writeNumbers(): void {
    if (!this.writesNumbers || !this.titleChild) return;
    this.titleChild.text = `${Math.round(this.current)}/${this.maxValue}`;
  }

  private fill(): void {
    const { filling, share } = this;
    if (!filling) return;
    // The round ends need space, so the filling is at least as wide as it is high.
    const width = (this.width - this.emptyWidth) * share;
    filling.visible = width > 0;
    filling.setSize(Math.max(width, filling.height), filling.height);
    if (this.showsDone && filling instanceof Shape) filling.skin = share < 1 ? 'barRun' : 'barDone';
  }
}

defineClass('progress', ProgressBar);
