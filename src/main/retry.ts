import { isClientReplaced } from '#platform/host/newer-client';
import { timers } from '#platform/time/time';

/**
 * Tries something until it gives a result, with these pauses in between, in milliseconds. Gives nothing when the
 * last try failed, too. What fails with an error is for `loadPatiently`.
 *
 * ```ts
 * const picture = await retry(() => loadPicture(path), [500, 1000]);
 * ```
 */
export async function retry<T>(
  attempt: () => Promise<T | null | false>,
  pauses: readonly number[],
): Promise<T | undefined> {
  for (const pause of [...pauses, undefined]) {
    const result = await attempt();
    if (result) return result;
    // What is gone does not come back.
    if (pause === undefined || (await isClientReplaced())) break;
    await new Promise<void>(resolve => timers.after(pause, resolve));
  }
  return undefined;
}
