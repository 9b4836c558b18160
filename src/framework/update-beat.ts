import { frames } from '#platform/time/time';
import type { Callback } from './callback';
import { CallerIndex } from './caller-index';

/** Returned by {@link UpdateBeat.addListener}. `stop` ends the calls. */
export interface BeatListener {
  readonly caller: unknown;
  readonly stop: () => void;
}

/**
 * Calls its listeners once per frame with the milliseconds since the last frame.
 *
 * ```ts
 * this.beat = UpdateBeat.addListener(this.update, this);
 * UpdateBeat.removeListener(this.beat);
 * ```
 */
export class UpdateBeat {
  private static readonly listeners = new CallerIndex<BeatListener>();

  static addListener<Caller>(callback: Callback<Caller, [elapsed: number]>, caller: Caller): BeatListener {
    const listener = { caller, stop: frames.onTick(elapsed => callback.call(caller, elapsed)) };
    UpdateBeat.listeners.add(caller, listener);
    return listener;
  }

  static removeListener(listener: BeatListener | undefined): void {
    if (!listener) return;
    listener.stop();
    UpdateBeat.listeners.remove(listener.caller, listener);
  }

  static removeListenerByCaller(caller: unknown): void {
    for (const listener of UpdateBeat.listeners.of(caller)) UpdateBeat.removeListener(listener);
  }
}
