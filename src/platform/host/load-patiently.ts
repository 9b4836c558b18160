import { timers } from '../time/time';

/**
 * Loads something over a connection that may fail for a moment: tries again after each of these pauses, in
 * milliseconds. Fails as the last try does.
 *
 * ```ts
 * const drawings = await loadPatiently(() => pack.load(), [1000, 3000]);
 * ```
 */
export async function loadPatiently<Result>(
  load: () => Promise<Result>,
  pauses: readonly number[],
): Promise<Result> {
  for (const pause of pauses) {
    try {
      return await load();
    } catch {
      await new Promise<void>(resolve => timers.after(pause, resolve));
    }
  }
  return load();
}
