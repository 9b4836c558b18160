import { PressEffect } from './press-effect';
import type { UIObject } from './ui-object';

/**
 * One finger from touching down to letting go. All its events go to the object it came down on and to those that
 * this lay in at that moment, wherever the finger moves and whatever becomes of the object: a list may need its
 * row for another item while the finger still scrolls.
 */
export class Touch {
  x: number;
  y: number;
  /** Who has taken the movement for a drag or a scroll: no tap follows then. */
  owner: UIObject | undefined;
  /** Who hears of it: the object that was touched and all above it. */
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
    this.path = [...target.lineage()];
  }

  /** Lets what the finger came down on give way to it. */
  press(): void {
    const pressed = this.path.find(({ hasPressEffect: givesWay }) => givesWay !== undefined);
    if (!pressed?.hasPressEffect) return;
    this.effect = PressEffect.of(pressed);
    this.effect.begin();
  }

  release(): void {
    this.effect?.end();
    this.effect = undefined;
  }

  /** How far the finger is from where it came down. */
  get distance(): number {
    return Math.hypot(this.x - this.startX, this.y - this.startY);
  }

  /** Takes the rest of the movement. False when another object already has it. */
  claim(by: UIObject): boolean {
    this.owner ??= by;
    return this.owner === by;
  }
}
