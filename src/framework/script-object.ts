import { Log } from './log';

/** Base class of managers, models, controllers and screens. */
export class ScriptObject {
  /** The class name, for registries and log lines. The build doesn't minify it. */
  static get __cname(): string {
    return this.name;
  }

  /** True in test builds: objects then log more details. */
  static editLog = false;

  /** Called for every destroyed object, to remove listeners that the object has left behind. */
  static scriptObjectDestroy: ((object: ScriptObject) => void) | undefined;

  destroyed = false;
  /** Set by an object that is about to be destroyed. Late answers are ignored then. */
  destroying = false;
  /** Set by an owner that deactivates the object without destroying it. */
  disabled = false;

  get className(): string {
    return (this.constructor as typeof ScriptObject).__cname;
  }

  get __className(): string {
    return this.className;
  }

  /** False once destroyed. Check it after every `await` before changing the screen. */
  get isValid(): boolean {
    return !this.destroyed;
  }

  log(...values: unknown[]): void {
    Log.instance.log(`[${this.className}]`, ...values);
  }

  warn(...values: unknown[]): void {
    Log.instance.warn(`[${this.className}]`, ...values);
  }

  error(...values: unknown[]): void {
    Log.instance.error(`[${this.className}]`, ...values);
  }

  /** Logs the message as an error unless the condition is truthy. */
  assert(condition: unknown, message: string): void {
    if (!condition) this.error(message);
  }

  /** Destroys the object. An override first releases what it owns, then calls `super.destroy()`. */
  destroy(): void {
    this.destroyed = true;
    ScriptObject.scriptObjectDestroy?.(this);
  }
}
