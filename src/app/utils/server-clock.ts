import { deviceTime } from '#platform/time/time';

/** Maximum error of the clock, in milliseconds, before a server time in whole seconds corrects it. */
const maxError = 2000;

/** The server's time, calculated from the device's clock between the server's messages. */
class ServerClock {
  /**
   * Milliseconds by which the server's clock is ahead of the device's; `undefined` until the server has sent its time.
   */
  private offset: number | undefined;

  /** Milliseconds since 1970; 0 until the server has sent its time. */
  get now(): number {
    return this.offset === undefined ? 0 : deviceTime() + this.offset;
  }

  set(now: number): void {
    this.offset = now - deviceTime();
  }

  /** Sets the clock if it is clearly wrong, for example after the player has changed the device's clock. */
  correct(now: number): void {
    if (Math.abs(now - this.now) > maxError) this.set(now);
  }
}

export const serverClock = new ServerClock();
