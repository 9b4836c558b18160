import type { UIEvent } from './ui-event';
import type { UIObject } from './ui-object';

type Listener = (event: UIEvent) => void;

/** Hears of each finger on an object from its touch to its end, whichever way it ends. Returns what stops that. */
export function followTouch(object: UIObject, begin: Listener, move: Listener, end: Listener): () => void {
  const listeners = { touchBegin: begin, touchMove: move, touchEnd: end, touchCancel: end };
  const types = Object.keys(listeners) as (keyof typeof listeners)[];
  for (const type of types) object.setOn(type, listeners[type]);
  return () => {
    for (const type of types) object.removeOn(type, listeners[type]);
  };
}
