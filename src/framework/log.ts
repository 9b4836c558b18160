/** Writes to the console. Objects log through their own `log`, `warn` and `error`, which add the class name. */
export class Log {
  static readonly instance = new Log();

  /** True in test builds: features then log whole records, such as battle reports. */
  static editLog = false;

  log(...values: unknown[]): void {
    console.log(...values);
  }

  warn(...values: unknown[]): void {
    console.warn(...values);
  }

  error(...values: unknown[]): void {
    console.error(...values);
  }
}
