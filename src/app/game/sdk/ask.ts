import { timers } from '#platform/time/time';

/** Milliseconds that a channel has for what happens without the player. */
const defaultTimeout = 10_000;

/**
 * Asks a channel something that it answers by calling a function. Fails when the channel refuses, when it has not
 * answered in time, and when there is nobody to ask since its script is missing.
 *
 * ```ts
 * const { code } = await ask<LoginAnswer>(answer => this.torvjs!.instance.login({}, answer), loginPatience);
 * ```
 */
export function ask<Answer = void>(
  question: (answer: (value: Answer) => void, refuse: (reason?: unknown) => void) => unknown,
  patience = defaultTimeout,
): Promise<Answer> {
  return new Promise((resolve, reject) => {
    const giveUp = () => reject(new Error('The channel does not answer'));
    const timer = patience === noTimeout ? undefined : timers.after(patience, giveUp);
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

/** The player may have to look for his password or wait for a code. */
export const loginTimeout = 180_000;

/** For payments: they may have been made however long the channel is silent, and `payFinish` ends the wait. */
export const noTimeout = Number.POSITIVE_INFINITY;
