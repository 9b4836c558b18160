import { Clock } from './clock';

/** Turned once per drawn frame. Stands still while the page is hidden. */
export const frames = new Clock();

/** Turned with every other frame: for what moves slowly and for ever, such as flags, light and people in a street. */
export const slowFrames = new Clock();
/** Milliseconds between two turns, a little less than two frames. */
const slowFrame = 30;
let passed = 0;
frames.everyTurn(elapsed => {
  passed += elapsed;
  if (passed < slowFrame) return;
  slowFrames.turn(passed);
  passed = 0;
});

/** The host's timers: they also run while the page is hidden. */
export const timers = new Clock();

let readDeviceTime = (): number => Date.now();

/** The device's time in milliseconds since 1970. */
export function deviceTime(): number {
  return readDeviceTime();
}

/** Tests put a clock of their own behind {@link deviceTime}. */
export function setDeviceTime(read: () => number): void {
  readDeviceTime = read;
}
