import type { Point } from '#platform/point';
import type { UIObject } from '#platform/ui/ui-object';
import { DefendZombieUtil } from './arena-geometry';

/** Minimum distance between finger and centre that steers, in pixels. */
const minDistance = 10;
/** Maximum distance between knob and centre, in pixels. The stick follows a finger that goes further. */
const maxDistance = 62;

/** Virtual joystick that appears under the finger. */
export class Stick {
  /** Direction in degrees. `undefined` while the stick is released. */
  direction: number | undefined;

  private centre: Point | undefined;

  constructor(private readonly view: UIObject) {}

  /** Updates the stick to the position of the finger. `undefined` releases it. */
  follow(finger: Point | undefined): void {
    this.view.visible = !!finger;
    this.direction = undefined;
    if (!finger) {
      this.centre = undefined;
      return;
    }
    this.centre ??= finger;
    const { x, y } = this.centre;
    const distance = Math.hypot(finger.x - x, finger.y - y);
    if (distance >= minDistance) this.direction = DefendZombieUtil.getRotation(x, y, finger.x, finger.y);
    const { moveX, moveY } = DefendZombieUtil.getTargetPos(
      this.direction ?? 0,
      Math.min(distance, maxDistance),
    );
    if (distance > maxDistance) this.centre = { x: finger.x - moveX, y: finger.y - moveY };
    this.show(this.centre, moveX, moveY);
  }

  private show({ x, y }: Point, knobX: number, knobY: number): void {
    const { view } = this;
    const knob = view.tm('knob');
    view.setPosition(x - view.width / 2, y - view.height / 2);
    knob.setPosition((view.width - knob.width) / 2 + knobX, (view.height - knob.height) / 2 + knobY);
  }
}
