import { Component } from '#platform/ui/component';

/** The direction from one point to another in degrees: 0 to the right, 90 down, ±180 to the left. */
export function directionTo(x1: number, y1: number, x2: number, y2: number): number {
  return (Math.atan2(y2 - y1, x2 - x1) * 180) / Math.PI;
}

/** How far a way of that length leads to the right and down. */
export function stepTowards(direction: number, length: number): { moveX: number; moveY: number } {
  const angle = (direction * Math.PI) / 180;
  return { moveX: Math.cos(angle) * length, moveY: Math.sin(angle) * length };
}

/** Whole steps that keep to a speed, however long the frames are: one that was too long shortens the next. */
export class Steps {
  private ahead = 0;

  /** @param speed - in units a second */
  next(speed: number, elapsed: number): number {
    const way = (speed * elapsed) / 1000 - this.ahead;
    const step = Math.ceil(way);
    this.ahead = step - way;
    return step;
  }
}

/** Whether two components with the same parent overlap. */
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

/** What lies over a field: whatever flies there comes and goes without touching the many who stand below. */
export function airOver(field: Component): Component {
  return field.parent!.tm('air', Component);
}

/** Lets those who stand lower on the display stand in front. */
export function sortByDepth(field: Component): void {
  field.view.sortableChildren = true;
  for (const { view, y, actualHeight } of field.children) view.zIndex = y + actualHeight;
}
