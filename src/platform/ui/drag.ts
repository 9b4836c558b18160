import type { Box } from '../look/paint/box';
import type { Point } from '../point';
import { followTouch } from './follow-touch';
import { UIEvent, type UIEventType } from './ui-event';
import type { UIObject } from './ui-object';

/** A finger may tremble this much before a tap becomes a drag. */
const startDistance = 10;

interface DragOptions {
  /** Where it may lie, in its parent's units; anywhere without it. */
  bounds?: Box;
}

/**
 * Lets a finger move an object. It tells `dragStart`, `dragMove` and `dragEnd`; where it was let go, the object
 * below hears `drop` with the dragged one as data. Returns what ends it.
 */
export function makeDraggable(object: UIObject, options: DragOptions = {}): () => void {
  let grip: Point | undefined;

  const begin = (event: UIEvent) => {
    const at = fingerInParent(object, event);
    grip = { x: at.x - object.x, y: at.y - object.y };
  };
  const move = (event: UIEvent) => {
    const { touch } = event;
    if (!touch || !grip) return;
    const started = touch.owner === object;
    if (!started && (touch.distance < startDistance || !touch.claim(object))) return;
    if (!started) tell(object, 'dragStart', event);
    const at = fingerInParent(object, event);
    object.setPosition(...inBounds(object, at.x - grip.x, at.y - grip.y, options.bounds));
    tell(object, 'dragMove', event);
  };
  const end = (event: UIEvent) => {
    if (grip && event.touch?.owner === object) {
      tell(object, 'dragEnd', event);
      drop(object, event);
    }
    grip = undefined;
  };

  object.opaque = true;
  return followTouch(object, begin, move, end);
}

function fingerInParent(object: UIObject, { x, y }: UIEvent): Point {
  return object.parent?.globalToLocal(x, y) ?? { x, y };
}

function inBounds(object: UIObject, x: number, y: number, bounds: Box | undefined): [number, number] {
  if (!bounds) return [x, y];
  return [
    Math.min(Math.max(x, bounds.x), bounds.x + bounds.width - object.width),
    Math.min(Math.max(y, bounds.y), bounds.y + bounds.height - object.height),
  ];
}

function tell(object: UIObject, type: UIEventType, { x, y, touch }: UIEvent): void {
  object.bubble(new UIEvent(type, object, x, y, undefined, touch));
}

function drop(object: UIObject, { x, y }: UIEvent): void {
  let top: UIObject = object;
  while (top.parent) top = top.parent;
  // What is dragged lies on top: look below it.
  const { touchable } = object;
  object.touchable = false;
  const below = top.hitTest(x, y);
  object.touchable = touchable;
  below?.bubble(new UIEvent('drop', below, x, y, object));
}
