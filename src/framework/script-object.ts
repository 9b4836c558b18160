import { Log } from './log';

/** The base of managers, models, controllers and screens. */
export class ScriptObject {
  /** The class name, which registries and log lines use. The build keeps it. */
  static get __cname(): string {
    return this.name;
  }

  /** On in test builds: objects then log details that are too long for every day. */
  static editLog = false;

  /** Told of every destroyed object, so that listeners which the object forgot can go with it. */
  static scriptObjectDestroy: ((object: ScriptObject) => void) | undefined;

  destroyed = false;
  /** Set by an object that has begun to end itself: answers that it still waits for are dropped. */
  destroying = false;
  /** Set by an owner that puts the object aside without ending it. */
  disabled = false;

  get className(): string {
    return (this.constructor as typeof ScriptObject).__cname;
  }

  get __className(): string {
    return this.className;
  }

  /** False once destroyed. Look at it after every `await` before touching anything on the screen. */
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

  /** Reports the message as an error unless the condition holds. */
  assert(condition: unknown, message: string): void {
    if (!condition) this.error(message);
  }

  /** Ends the object. A subclass first frees what it owns, then calls this. */
  destroy(): void {
    this.destroyed = true;
    ScriptObject.scriptObjectDestroy?.(this);
  }
}
