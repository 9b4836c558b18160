/*
 * Converts objects to display points, and taps or empties the shared UI root.
 */
import type { UIObject } from '#platform/ui/ui-object';
import { root } from '#platform/ui/ui-root';

/** The centre of an object on the display. */
export const middleOf = (object: UIObject) => object.localToGlobal(object.width / 2, object.height / 2);

export function tapAt(x: number, y: number, finger = 0): void {
  root.pointerDown(finger, x, y);
  root.pointerUp(finger, x, y);
}

export function clearDisplay(): void {
  // Loops over a copy, because destroying a child may change the list.
  for (const child of [...root.children]) child.destroy();
}
