import { Component } from '#platform/ui/component';

/** Returns the direction from one point to another in degrees: 0 is right, 90 down, ±180 left. */
export function directionTo(x1: number, y1: number, x2: number, y2: number): number {
  return (Math.atan2(y2 - y1, x2 - x1) * 180) / Math.PI;
}

/** Returns the horizontal and vertical parts of a movement. */
export function stepTowards(direction: number, length: number): { moveX: number; moveY: number } {
  const angle = (direction * Math.PI) / 180;
  return { moveX: Math.cos(angle) * length, moveY: Math.sin(angle) * length };
}

/** Converts a speed into whole units per frame. Rounding errors are carried over to the next frame. */
export class Steps {
  private roundingError = 0;

  /** @param speed - units per second */
  next(speed: number, elapsed: number): number {
    const way = (speed * elapsed) / 1000 - this.roundingError;
    const step = Math.ceil(way);
    this.roundingError = step - way;
    return step;
  }
}

/** Returns whether two components with the same parent overlap. */
export function overlap(one: Component, other: Component): boolean {
  const { x, y } = one;
  const { x: otherX, y: otherY } = other;
  return (
    x < otherX + other.actualWidth &&
    otherX < x + one.actualWidth &&
    y < otherY + other.actualHeight &&
    otherY < y + one.actualHeight
  );
}

/**
 * Returns the layer above a field. Bullets are added there, so that they don't slow down the field with its many
 * children.
 */
export function airLayerOf(field: Component): Component {
  return field.parent!.tm('air', Component);
}

/** Draws units that are lower on the screen in front of the others. */
export function sortByDepth(field: Component): void {
  field.view.sortableChildren = true;
  for (const { view, y, actualHeight } of field.children) view.zIndex = y + actualHeight;
}
