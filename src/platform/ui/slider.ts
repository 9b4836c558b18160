import { defineClass } from './factory';
import { ProgressBar } from './progress-bar';
import type { UIEvent } from './ui-event';
import type { UIObject } from './ui-object';

/**
 * A slider. Its design is that of a progress bar with a knob `grip`. Raises `changed` for every new value.
 *
 * ```ts
 * const slider = com.tm('滑动条', Slider);
 * slider.max = owned;
 * slider.setOn('changed', () => this.showCost(slider.value), this);
 * ```
 */
export class Slider extends ProgressBar {
  /** Distance between valid values, counted from `min`. 0 allows any value. */
  step = 1;

  private grip: UIObject | undefined;

  constructor() {
    super();
    this.opaque = true;
  }

  override setupAfterAdd(): void {
    this.grip = this.find('grip');
    if (this.grip) this.grip.growth = undefined;
    super.setupAfterAdd();
    this.placeGrip();
  }

  protected override show(value: number): void {
    super.show(value);
    this.placeGrip();
  }

  protected override handleEvent(event: UIEvent): void {
    super.handleEvent(event);
    const { touch } = event;
    if (!touch || (event.type !== 'touchBegin' && event.type !== 'touchMove')) return;
    if (touch.capture(this)) this.setByFinger(this.globalToLocal(touch.x, touch.y).x);
  }

  private setByFinger(x: number): void {
    const wanted = this.min + (this.max - this.min) * Math.min(Math.max(x / this.width, 0), 1);
    const stepped = this.step ? this.min + Math.round((wanted - this.min) / this.step) * this.step : wanted;
    const value = Math.min(stepped, this.max);
    if (value === this.value) return;
    this.value = value;
    this.emit('changed');
  }

  protected override resized(growthX: number, growthY: number): void {
    super.resized(growthX, growthY);
    this.placeGrip();
  }

  private placeGrip(): void {
    const { grip } = this;
    if (grip) grip.x = (this.width - grip.width) * this.share;
  }
}

defineClass('slider', Slider);
