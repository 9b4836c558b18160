import { timers } from '#platform/time/time';

/** Milliseconds to wait for answers that don't depend on the player. */
const defaultTimeout = 10_000;

/**
 * Wraps a channel's function with a callback in a promise. Rejects if the channel refuses, doesn't answer in time, or
 * its script is missing.
 *
 * ```ts
 * const { code } = await ask<LoginAnswer>(answer => this.torvjs!.instance.login({}, answer), loginTimeout);
 * ```
 */
export function ask<Answer = void>(
  question: (answer: (value: Answer) => void, refuse: (reason?: unknown) => void) => unknown,
  timeout = defaultTimeout,
): Promise<Answer> {
  return new Promise((resolve, reject) => {
    const giveUp = () => reject(new Error('The channel does not answer'));
    const timer = timeout === noTimeout ? undefined : timers.after(timeout, giveUp);
    const end =
      <Value>(settle: (value: Value) => void) =>
      (value: Value) => {
        timer?.stop();
        settle(value);
      };
    try {
      question(end(resolve as (value: Answer) => void), end(reject));
    } catch (error) {
      end(reject)(error);
    }
  });
}

/** Milliseconds to wait for a login, during which the player may look for his password or wait for a code. */
export const loginTimeout = 180_000;

/** For payments. They may succeed at any time, and `payFinish` has a timeout of its own. */
export const noTimeout = Number.POSITIVE_INFINITY;
