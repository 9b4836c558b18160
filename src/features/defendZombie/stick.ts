import type { Point } from '#platform/point';
import type { UIObject } from '#platform/ui/ui-object';
import { DefendZombieUtil } from './arena-geometry';

/** A finger that lies still steers nowhere. */
const least = 10;
/** How far the knob can be drawn. The stick follows a finger that goes further. */
const most = 62;

/** A stick that appears under the finger, wherever it comes down. */
export class Stick {
  /** Where it is held to, in degrees; nothing while it is let go. */
  direction: number | undefined;

  private centre: Point | undefined;

  constructor(private readonly view: UIObject) {}

  /** Takes in where the finger is, or that it was lifted. */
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
    if (distance >= least) this.direction = DefendZombieUtil.getRotation(x, y, finger.x, finger.y);
    const { moveX, moveY } = DefendZombieUtil.getTargetPos(this.direction ?? 0, Math.min(distance, most));
    if (distance > most) this.centre = { x: finger.x - moveX, y: finger.y - moveY };
    this.show(this.centre, moveX, moveY);
  }

  private show({ x, y }: Point, knobX: number, knobY: number): void {
    const { view } = this;
    const knob = view.tm('knob');
    view.setPosition(x - view.width / 2, y - view.height / 2);
    knob.setPosition((view.width - knob.width) / 2 + knobX, (view.height - knob.height) / 2 + knobY);
  }
}
