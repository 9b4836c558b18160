import { Tween } from '#platform/ui/tween';
import type { UIObject } from '#platform/ui/ui-object';

/** How much of its size a building keeps under a finger. */
const pressedSize = 0.95;

/** Lets the parts of a building give way together to a finger on one of them, and spring back. */
export function springUnderFinger(parts: readonly UIObject[]): void {
  let isPressed = false;
  const press = (pressed: boolean) => {
    if (pressed === isPressed) return;
    isPressed = pressed;
    for (const part of parts) {
      Tween.kill(part);
      Tween.to(part.scaleX, pressed ? pressedSize : 1, pressed ? 0.06 : 0.28, {
        target: part,
        ease: pressed ? 'quadOut' : 'backOut',
        onStep: size => part.setScale(size, size),
      });
    }
  };
  for (const part of parts) {
    part.setOn('touchBegin', () => press(true));
    // Whoever moves the view does not want to go in.
    part.setOn('touchMove', ({ touch }) => touch?.owner && press(false));
    part.setOn('touchEnd', () => press(false));
    part.setOn('touchCancel', () => press(false));
  }
}
