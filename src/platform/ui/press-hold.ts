import type { ClockTimer } from '../time/clock';
import { frames } from '../time/time';
import { followTouch } from './follow-touch';
import type { UIEvent } from './ui-event';
import type { UIObject } from './ui-object';

/** A finger that wanders further than this is no longer holding. */
const steadiness = 20;

interface HoldOptions {
  /** Milliseconds before the first call. */
  delay?: number;
  /** Milliseconds between further calls while the finger stays; one call without it. */
  repeat?: number;
  caller?: unknown;
  /** Called when the finger lets go after at least one call. */
  onEnd?: () => void;
}

/**
 * Calls `listener` while a finger rests on an object: once for details, again and again for counting up.
 * After that no tap follows. Returns what ends it.
 *
 * ```ts
 * holdDown(com.tm('btn_add'), this.addOne, { caller: this, repeat: 100 });
 * ```
 */
export function holdDown(object: UIObject, listener: () => void, options: HoldOptions = {}): () => void {
  const { delay = 500, repeat, caller, onEnd } = options;
  let timer: ClockTimer | undefined;
  let held = false;

  const call = (event: UIEvent) => {
    if (object.destroyed) return end();
    held = true;
    event.touch?.claim(object);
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
    if (touch && ((touch.owner && touch.owner !== object) || touch.distance > steadiness)) end();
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
