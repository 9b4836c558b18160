import { guarded } from '#platform/guarded';
import type { Callback } from './callback';
import { CallerIndex } from './caller-index';
import { Log } from './log';

export type EventName = string | number;
/** Event names listed in `Payloads`, and all numbers: those are members of enums. */
export type NameOf<Payloads> = unknown extends Payloads ? EventName : (keyof Payloads & string) | number;

// biome-ignore lint/suspicious/noExplicitAny: events without a listed payload carry whatever they are given
type Anything = any[];

/**
 * What goes with an event: as `Payloads` lists it by event name, anything for an event that it leaves out. A payload
 * listed for a name that no enum has would count for every number: then nothing is checked, so that the compiler
 * complains of that name alone and not of listeners all over the client.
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
 * Lists of listeners by event name. A listener is a function and the caller it is called on; both are needed
 * to remove it again.
 *
 * ```ts
 * const events = new EventProxy<{ sold: [count: number] }>();
 * events.addListener('sold', this, this.onSold);
 * events.execute('sold', 3);
 * events.removeListener('sold', this, this.onSold);
 * ```
 *
 * Listeners may add and remove listeners and raise events. One that fails is reported and stops no other.
 */
export class EventProxy<Payloads = unknown> {
  private readonly lists = new Map<EventName, Listener[]>();
  private readonly callers = new CallerIndex<Listener>();

  /** How many listeners there are: what a test compares to find one that was left behind. */
  get size(): number {
    let size = 0;
    for (const list of this.lists.values()) size += list.length;
    return size;
  }

  /** How many of them listen for that event. What nobody waits for need not be worked out. */
  countOf(name: EventName): number {
    return this.lists.get(name)?.length ?? 0;
  }

  /** Adds the pair at the end of the list, unless it is in there already. */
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

  /** Removes everything that listens on the caller. */
  removeCallerListener(caller: unknown): void {
    for (const listener of this.callers.of(caller)) this.remove(listener);
  }

  removeAll(): void {
    for (const list of [...this.lists.values()]) {
      for (const listener of [...list]) this.remove(listener);
    }
  }

  /**
   * Calls the listeners of the event in the order added, and returns when all have returned. Those added
   * meanwhile are first called by the next event, those removed before their turn no more.
   */
  execute<Name extends NameOf<Payloads>>(name: Name, ...values: EventArguments<Payloads, Name>): void {
    for (const listener of [...(this.lists.get(name) ?? [])]) {
      if (!listener.removed) guarded(() => listener.callback.apply(listener.caller, values));
    }
  }

  /** Calls only what listens on the caller: he was not yet listening when the event was raised. */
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
