import { timers } from '../time/time';
import { isClientReplaced } from './newer-client';

/**
 * Loads something over a connection that may fail for a moment: tries again after each of these pauses, in
 * milliseconds. Fails as the last try does.
 *
 * ```ts
 * const drawings = await loadPatiently(() => pack.load(), [1000, 3000]);
 * ```
 */
export async function loadWithRetry<Result>(
  load: () => Promise<Result>,
  pauses: readonly number[],
): Promise<Result> {
  for (const pause of pauses) {
    try {
      return await load();
    } catch (error) {
      // What is gone does not come back.
      if (await isClientReplaced()) throw error;
      await new Promise<void>(resolve => timers.after(pause, resolve));
    }
  }
  return load();
}
