import { isClientReplaced } from '#platform/host/newer-client';
import { timers } from '#platform/time/time';

/**
 * Calls a function until it returns a result. Returns `undefined` if the last attempt fails, too. For functions that
 * reject, use `loadWithRetry`.
 *
 * ```ts
 * const picture = await retry(() => loadPicture(path), [500, 1000]);
 * ```
 *
 * @param pauses - delays between the attempts, in milliseconds
 */
export async function retry<T>(
  attempt: () => Promise<T | null | false>,
  pauses: readonly number[],
): Promise<T | undefined> {
  for (const pause of [...pauses, undefined]) {
    const result = await attempt();
    if (result) return result;
    // The files of a replaced client are no longer on the server.
    if (pause === undefined || (await isClientReplaced())) break;
    await new Promise<void>(resolve => timers.after(pause, resolve));
  }
  return undefined;
}
