/** Attempts that come back one after the other. */
export interface Attempts {
  /** Those that have not come back yet. */
  spent: number;
  /** When the last one did, in seconds. */
  recovered: number;
}

/** Gives those back whose time has come by now. */
export function recover(attempts: Attempts, interval: number, now: number): void {
  const back = Math.min(Math.floor((now - attempts.recovered) / interval), attempts.spent);
  attempts.spent -= back;
  attempts.recovered += back * interval;
}

/** The time of the first one begins with it. */
export function spend(attempts: Attempts, now: number): void {
  if (!attempts.spent) attempts.recovered = now;
  attempts.spent++;
}
