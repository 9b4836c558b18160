import { Tween } from '#platform/ui/tween';
import type { UIObject } from '#platform/ui/ui-object';

/** How much of its size a building keeps under a finger. */
const pressedSize = 0.95;

/** Lets a building give way to a finger on one of these objects, and spring back. */
export function springUnderFinger(building: UIObject, touched: readonly UIObject[]): void {
  let isPressed = false;
  const press = (pressed: boolean) => {
    if (pressed === isPressed) return;
    isPressed = pressed;
    Tween.kill(building);
    Tween.to(building.scaleX, pressed ? pressedSize : 1, pressed ? 0.06 : 0.28, {
      target: building,
      ease: pressed ? 'quadOut' : 'backOut',
      onStep: size => building.setScale(size, size),
    });
  };
  for (const object of touched) {
    object.setOn('touchBegin', () => press(true));
    // Whoever moves the view does not want to go in.
    object.setOn('touchMove', ({ touch }) => touch?.owner && press(false));
    object.setOn('touchEnd', () => press(false));
    object.setOn('touchCancel', () => press(false));
  }
}
