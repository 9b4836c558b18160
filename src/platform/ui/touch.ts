import type { UIObject } from './ui-object';

/**
 * One finger from touching down to letting go. All its events go to the object it came down on and from there
 * up to the root, wherever the finger moves.
 */
export class Touch {
  x: number;
  y: number;
  /** Who has taken the movement for a drag or a scroll: no tap follows then. */
  owner: UIObject | undefined;

  constructor(
    readonly id: number,
    readonly startX: number,
    readonly startY: number,
    readonly target: UIObject,
  ) {
    this.x = startX;
    this.y = startY;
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
