import { guarded } from '#platform/guarded';
import type { Callback } from './callback';
import { CallerIndex } from './caller-index';
import { Log } from './log';

export type EventName = string | number;
/** The event names listed in `Payloads`, and all numbers, which are enum members. */
export type NameOf<Payloads> = unknown extends Payloads ? EventName : (keyof Payloads & string) | number;

// biome-ignore lint/suspicious/noExplicitAny: events without a listed payload carry whatever they are given
type Anything = any[];

/**
 * The arguments of an event: those that `Payloads` lists, or any for an event that it doesn't list.
 *
 * If `Payloads` lists a name that no enum has, that payload would apply to every number. The check is off then, so that
 * the compiler reports only that name and not every listener of the client.
 */
export type EventArguments<Payloads, Name> = -1 extends keyof Payloads
  ? Anything
  : Name extends keyof Payloads
    ? Payloads[Name] extends unknown[]
      ? Payloads[Name]
      : never
    : Anything;

interface Listener {
  readonly name: EventName;
  readonly caller: unknown;
  readonly callback: Callback<unknown, unknown[]>;
  removed: boolean;
}

/**
 * Event emitter. A listener is a function and the caller it is called on; removing it needs both.
 *
 * ```ts
 * const events = new EventProxy<{ sold: [count: number] }>();
 * events.addListener('sold', this, this.onSold);
 * events.execute('sold', 3);
 * events.removeListener('sold', this, this.onSold);
 * ```
 *
 * Listeners may add and remove listeners and raise events. If one throws, the error is reported and the others still
 * run.
 */
export class EventProxy<Payloads = unknown> {
  private readonly lists = new Map<EventName, Listener[]>();
  private readonly callers = new CallerIndex<Listener>();

  /** Number of all listeners. Tests compare it to find leaks. */
  get size(): number {
    let size = 0;
    for (const list of this.lists.values()) size += list.length;
    return size;
  }

  /** Number of listeners of one event. At 0 the caller can skip computing the payload. */
  countOf(name: EventName): number {
    return this.lists.get(name)?.length ?? 0;
  }

  /** Adds a listener. Logs an error if the same pair of caller and function already listens. */
  addListener<Name extends NameOf<Payloads>, Caller>(
    name: Name,
    caller: Caller,
    callback: Callback<Caller, EventArguments<Payloads, Name>>,
  ): void {
    if (this.find(name, caller, callback)) {
      Log.instance.error('事件重复添加', name);
      return;
    }
    const listener: Listener = { name, caller, callback: callback as Listener['callback'], removed: false };
    const list = this.lists.get(name);
    if (list) list.push(listener);
    else this.lists.set(name, [listener]);
    this.callers.add(caller, listener);
  }

  removeListener<Name extends NameOf<Payloads>, Caller>(
    name: Name,
    caller: Caller,
    callback: Callback<Caller, EventArguments<Payloads, Name>>,
  ): void {
    const listener = this.find(name, caller, callback);
    if (listener) this.remove(listener);
  }

  /** Removes all listeners of the caller. */
  removeCallerListener(caller: unknown): void {
    for (const listener of this.callers.of(caller)) this.remove(listener);
  }

  removeAll(): void {
    for (const list of [...this.lists.values()]) {
      for (const listener of [...list]) this.remove(listener);
    }
  }

  /**
   * Calls the event's listeners synchronously, in the order added. Listeners that are added meanwhile aren't called
   * yet, removed ones no longer.
   */
  execute<Name extends NameOf<Payloads>>(name: Name, ...values: EventArguments<Payloads, Name>): void {
    for (const listener of [...(this.lists.get(name) ?? [])]) {
      if (!listener.removed) guarded(() => listener.callback.apply(listener.caller, values));
    }
  }

  /** Calls only this caller's listeners, to deliver an event that was raised before the caller listened. */
  executeFor<Name extends NameOf<Payloads>>(
    caller: unknown,
    name: Name,
    ...values: EventArguments<Payloads, Name>
  ): void {
    for (const listener of this.callers.of(caller)) {
      if (listener.name === name && !listener.removed) {
        guarded(() => listener.callback.apply(caller, values));
      }
    }
  }

  private find(name: EventName, caller: unknown, callback: unknown): Listener | undefined {
    return this.callers.of(caller).find(listener => listener.name === name && listener.callback === callback);
  }

  private remove(listener: Listener): void {
    listener.removed = true;
    this.callers.remove(listener.caller, listener);
    const list = this.lists.get(listener.name)!;
    list.splice(list.indexOf(listener), 1);
    if (!list.length) this.lists.delete(listener.name);
  }
}
