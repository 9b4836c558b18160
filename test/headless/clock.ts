import { frames, setDeviceTime, timers } from '#platform/time/time';

/** A Friday, four in the afternoon in Beijing. */
const start = 1_800_000_000_000;

/** Frames that a test waits for anything: half a minute on an idle machine. A busy one may take its time for them. */
const maxFrames = 20_000;

/** Knows which modules are still being loaded. Where screens are only drawn there is none. */
const runner = process.env.VITEST ? (await import('vitest')).vi : undefined;

let ahead = start - frames.now;

/**
 * The one time of client and server. It stands still until a test turns it:
 *
 * ```ts
 * await clock.pass(400); // What takes a moment comes to its end.
 * clock.now += 86_400_000; // It is tomorrow. What counts down sees it with the next frame.
 * ```
 */
export const clock = {
  /** Milliseconds since 1970. */
  get now(): number {
    return ahead + frames.now;
  },
  set now(moment: number) {
    ahead = moment - frames.now;
  },

  /** Lets so many milliseconds go by, in frames. */
  async pass(milliseconds: number, frame = 20): Promise<void> {
    for (let left = milliseconds; left > 0; left -= frame) {
      clock.turn(Math.min(frame, left));
      await new Promise(setImmediate);
    }
  },

  /** Lets frames go by until something holds. */
  async until(holds: () => unknown, frame = 20): Promise<void> {
    for (let frames = 0; !holds(); frames++) {
      if (frames > maxFrames) throw new Error(`Waited in vain until ${holds}`);
      await clock.turnAndLoad(frame);
    }
  },

  /** Lets frames go by until something is done that needs them, and gives what it gives. */
  async during<Work>(work: Work): Promise<Awaited<Work>> {
    let isDone = false;
    const result = Promise.resolve(work).finally(() => {
      isDone = true;
    });
    await clock.until(() => isDone);
    return result;
  },

  /** One frame, after which time stands still while packages are read from files: long on a busy machine. */
  async turnAndLoad(elapsed: number): Promise<void> {
    clock.turn(elapsed);
    await (runner?.dynamicImportSettled() ?? new Promise(resolve => setTimeout(resolve, 0)));
  },

  /** One frame. */
  turn(elapsed: number): void {
    timers.turn(elapsed);
    frames.turn(elapsed);
  },
};

setDeviceTime(() => clock.now);
