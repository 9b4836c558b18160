import type { UIEvent } from './ui-event';
import type { UIObject } from './ui-object';

type Listener = (event: UIEvent) => void;

/**
 * Calls the listeners when a finger touches an object, moves and ends, also if the touch is cancelled. Returns a
 * function that removes them.
 */
export function followTouch(object: UIObject, begin: Listener, move: Listener, end: Listener): () => void {
  const listeners = { touchBegin: begin, touchMove: move, touchEnd: end, touchCancel: end };
  const types = Object.keys(listeners) as (keyof typeof listeners)[];
  for (const type of types) object.setOn(type, listeners[type]);
  return () => {
    for (const type of types) object.removeOn(type, listeners[type]);
  };
}
