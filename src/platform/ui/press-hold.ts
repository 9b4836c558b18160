import type { ClockTimer } from '../time/clock';
import { frames } from '../time/time';
import { followTouch } from './follow-touch';
import type { UIEvent } from './ui-event';
import type { UIObject } from './ui-object';

/** Distance in UI units from which a touch no longer counts as holding. */
const maxDistance = 20;

interface HoldOptions {
  /** Milliseconds before the first call. Default: 500. */
  delay?: number;
  /** Milliseconds between further calls. Default: only one call. */
  repeat?: number;
  caller?: unknown;
  /** Called when the touch ends, if `listener` was called. */
  onEnd?: () => void;
}

/**
 * Long press: calls `listener` while a finger rests on an object, once or repeatedly. No tap follows then. Returns a
 * function that removes the listener.
 *
 * ```ts
 * holdDown(com.tm('btn_add'), this.addOne, { caller: this, repeat: 100 });
 * ```
 */
export function onLongPress(object: UIObject, listener: () => void, options: HoldOptions = {}): () => void {
  const { delay = 500, repeat, caller, onEnd } = options;
  let timer: ClockTimer | undefined;
  let held = false;

  const call = (event: UIEvent) => {
    if (object.destroyed) return end();
    held = true;
    event.touch?.capture(object);
    listener.call(caller);
  };
  const begin = (event: UIEvent) => {
    end();
    timer = frames.after(delay, () => {
      call(event);
      if (repeat && held) timer = frames.after(repeat, () => call(event), -1);
    });
  };
  const move = (event: UIEvent) => {
    const { touch } = event;
    if (touch && ((touch.capturedBy && touch.capturedBy !== object) || touch.distance > maxDistance)) end();
  };
  const end = () => {
    timer?.stop();
    timer = undefined;
    if (held) onEnd?.call(caller);
    held = false;
  };

  const stopFollowing = followTouch(object, begin, move, end);
  return () => {
    end();
    stopFollowing();
  };
}
