import { root } from '#platform/ui/ui-root';

/** Taps on a point of the display, on whatever lies there. */
export function tapAt(x: number, y: number, finger = 0): void {
  root.pointerDown(finger, x, y);
  root.pointerUp(finger, x, y);
}

/** Takes everything off the display. */
export function clearDisplay(): void {
  for (const child of [...root.children]) child.destroy();
}
