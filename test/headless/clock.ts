import { frames, setDeviceTime, timers } from '#platform/time/time';

/** A Friday, 16:00 in Beijing. */
const start = 1_800_000_000_000;

/** Maximum number of frames a test waits: half a minute on an idle machine, longer on a busy one. */
const maxFrames = 20_000;

/** Knows which modules are still loading. Undefined outside of tests, when screens are only drawn. */
const runner = process.env.VITEST ? (await import('vitest')).vi : undefined;

let ahead = start - frames.now;

/**
 * The shared clock of client and server. It only advances when a test says so:
 *
 * ```ts
 * await clock.pass(400); // Runs timers and animations.
 * clock.now += 86_400_000; // Jumps to the next day. Countdowns notice with the next frame.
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

  /** Advances by this many milliseconds, frame by frame. */
  async pass(milliseconds: number, frame = 20): Promise<void> {
    for (let left = milliseconds; left > 0; left -= frame) {
      clock.turn(Math.min(frame, left));
      await new Promise(setImmediate);
    }
  },

  /** Runs frames until the condition is true. */
  async until(holds: () => unknown, frame = 20): Promise<void> {
    for (let frames = 0; !holds(); frames++) {
      if (frames > maxFrames) throw new Error(`Waited in vain until ${holds}`);
      await clock.turnAndLoad(frame);
    }
  },

  /** Runs frames until the work is done, and returns its result. */
  async during<Work>(work: Work): Promise<Awaited<Work>> {
    let isDone = false;
    const result = Promise.resolve(work).finally(() => {
      isDone = true;
    });
    await clock.until(() => isDone);
    return result;
  },

  /** Runs one frame, then waits for modules that are loading from files. */
  async turnAndLoad(elapsed: number): Promise<void> {
    clock.turn(elapsed);
    await (runner?.dynamicImportSettled() ?? new Promise(resolve => setTimeout(resolve, 0)));
  },

  /** Runs one frame. */
  turn(elapsed: number): void {
    timers.turn(elapsed);
    frames.turn(elapsed);
  },
};

setDeviceTime(() => clock.now);
