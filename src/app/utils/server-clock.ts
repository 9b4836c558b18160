import { deviceTime } from '#platform/time/time';

/** How far the clock may be off before a server that knows only whole seconds corrects it, in milliseconds. */
const tolerance = 2000;

/** The server's time, which the device's clock carries on from when the server last told it. */
class ServerClock {
  /** How much later it is on the server than on the device; nothing before the server has told. */
  private ahead: number | undefined;

  /** Milliseconds since 1970; 0 before the server has told. */
  get now(): number {
    return this.ahead === undefined ? 0 : deviceTime() + this.ahead;
  }

  set(now: number): void {
    this.ahead = now - deviceTime();
  }

  /** Sets the clock if it is wrong. A wrong one shows when somebody sets the device's clock, for example. */
  correct(now: number): void {
    if (Math.abs(now - this.now) > tolerance) this.set(now);
  }
}

export const serverClock = new ServerClock();
