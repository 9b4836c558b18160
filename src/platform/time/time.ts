import { Clock } from './clock';

/** Advances with every drawn frame. Stops while the page is hidden. */
export const frames = new Clock();

/** Advances with every other frame, for slow and endless animations such as flags, light and people in a street. */
export const slowFrames = new Clock();
/** Minimum milliseconds between two turns, a little less than two frames. */
const slowFrame = 30;
let passed = 0;
frames.onTick(elapsed => {
  passed += elapsed;
  if (passed < slowFrame) return;
  slowFrames.turn(passed);
  passed = 0;
});

/** Driven by the host's timers, so it also advances while the page is hidden. */
export const timers = new Clock();

let readDeviceTime = (): number => Date.now();

/** Returns the device's time in milliseconds since 1970. */
export function deviceTime(): number {
  return readDeviceTime();
}

/** Replaces the source of {@link deviceTime}, for tests. */
export function setDeviceTime(read: () => number): void {
  readDeviceTime = read;
}
