import { PressEffect } from './press-effect';
import type { UIObject } from './ui-object';

/**
 * One finger from touching down to lifting off. All its events go to the object that it touched first and to that
 * object's parents at that moment, wherever the finger moves. This also holds if the object is removed meanwhile: a
 * list may reuse a row while the finger still scrolls.
 */
export class Touch {
  x: number;
  y: number;
  /** The object that has captured the movement for a drag or scroll. No tap follows then. */
  capturedBy: UIObject | undefined;
  /** Objects that receive the events: the touched one and its parents. */
  readonly path: readonly UIObject[];

  private effect: PressEffect | undefined;

  constructor(
    readonly id: number,
    readonly startX: number,
    readonly startY: number,
    readonly target: UIObject,
  ) {
    this.x = startX;
    this.y = startY;
    this.path = [...target.selfAndParents()];
  }

  /** Starts the press effect of the touched button. */
  press(): void {
    const pressed = this.path.find(({ hasPressEffect }) => hasPressEffect !== undefined);
    if (!pressed?.hasPressEffect) return;
    this.effect = PressEffect.of(pressed);
    this.effect.begin();
  }

  release(): void {
    this.effect?.end();
    this.effect = undefined;
  }

  /** Distance between the finger and its starting point. */
  get distance(): number {
    return Math.hypot(this.x - this.startX, this.y - this.startY);
  }

  /** Captures the rest of the movement. Returns false if another object has captured it. */
  capture(by: UIObject): boolean {
    this.capturedBy ??= by;
    return this.capturedBy === by;
  }
}
