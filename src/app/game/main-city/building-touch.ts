import { Tween } from '#platform/ui/tween';
import type { UIObject } from '#platform/ui/ui-object';

/** Scale of a building while it is pressed. */
const pressedSize = 0.95;

/** Press effect for the parts of a building: all of them shrink under the finger and spring back. */
export function addPressEffect(parts: readonly UIObject[]): void {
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
    // The finger moves the view, so this isn't a tap.
    part.setOn('touchMove', ({ touch }) => touch?.capturedBy && press(false));
    part.setOn('touchEnd', () => press(false));
    part.setOn('touchCancel', () => press(false));
  }
}
