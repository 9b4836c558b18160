import { timers } from '../time/time';
import { isClientReplaced } from './newer-client';

/**
 * Loads something and retries after each of the delays. Rejects if the last attempt fails, too.
 *
 * ```ts
 * const drawings = await loadWithRetry(() => pack.load(), [1000, 3000]);
 * ```
 *
 * @param pauses - delays before the retries, in milliseconds
 */
export async function loadWithRetry<Result>(
  load: () => Promise<Result>,
  pauses: readonly number[],
): Promise<Result> {
  for (const pause of pauses) {
    try {
      return await load();
    } catch (error) {
      // The files of a replaced client are no longer on the server.
      if (await isClientReplaced()) throw error;
      await new Promise<void>(resolve => timers.after(pause, resolve));
    }
  }
  return load();
}
