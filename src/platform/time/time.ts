import { Clock } from './clock';

/** Turned once per drawn frame. Stands still while the page is hidden. */
export const frames = new Clock();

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
