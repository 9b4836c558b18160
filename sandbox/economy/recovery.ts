/** Attempts that are restored one by one. */
export interface Attempts {
  /** Used attempts that haven't been restored yet. */
  spent: number;
  /** Time from which the next restoration is counted, in seconds. */
  recovered: number;
}

/** Restores the attempts that are due. All times are in seconds. */
export function recover(attempts: Attempts, interval: number, now: number): void {
  const back = Math.min(Math.floor((now - attempts.recovered) / interval), attempts.spent);
  attempts.spent -= back;
  attempts.recovered += back * interval;
}

/** Uses one attempt. The interval starts with the first one. */
export function spend(attempts: Attempts, now: number): void {
  if (!attempts.spent) attempts.recovered = now;
  attempts.spent++;
}
