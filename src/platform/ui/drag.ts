import type { Box } from '../look/paint/box';
import type { Point } from '../point';
import { followTouch } from './follow-touch';
import { UIEvent, type UIEventType } from './ui-event';
import type { UIObject } from './ui-object';

/** Distance in UI units from which a tap becomes a drag. */
const startDistance = 10;

interface DragOptions {
  /** The area that the object can't leave, in its parent's units. Default: unlimited. */
  bounds?: Box;
}

/**
 * Makes an object draggable. It raises `dragStart`, `dragMove` and `dragEnd`; the object below it then raises `drop`,
 * with the dragged object as data. Returns a function that ends this.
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
    const started = touch.capturedBy === object;
    if (!started && (touch.distance < startDistance || !touch.capture(object))) return;
    if (!started) raise(object, 'dragStart', event);
    const at = fingerInParent(object, event);
    object.setPosition(...inBounds(object, at.x - grip.x, at.y - grip.y, options.bounds));
    raise(object, 'dragMove', event);
  };
  const end = (event: UIEvent) => {
    if (grip && event.touch?.capturedBy === object) {
      raise(object, 'dragEnd', event);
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

function raise(object: UIObject, type: UIEventType, { x, y, touch }: UIEvent): void {
  object.bubble(new UIEvent(type, object, x, y, undefined, touch));
}

function drop(object: UIObject, { x, y }: UIEvent): void {
  let top: UIObject = object;
  while (top.parent) top = top.parent;
  // Not touchable for a moment, to find the object below it.
  const { touchable } = object;
  object.touchable = false;
  const below = top.hitTest(x, y);
  object.touchable = touchable;
  below?.bubble(new UIEvent('drop', below, x, y, object));
}
