/**
 * The one way to the console. Objects of the client log through their own `log`, `warn` and `error`, which put
 * the class name before the line.
 */
export class Log {
  static readonly instance = new Log();

  /** On in test builds: features then log whole records, such as a battle report. */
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
