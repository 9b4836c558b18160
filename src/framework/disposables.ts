import { guarded } from '#platform/guarded';
import type { Callback } from './callback';
import type { EventArguments, EventProxy, NameOf } from './event-proxy';
import { ToolSet } from './tool-set';

/** Any source of events, such as `DI.DIEvent`, `FW.FWEvent`, `UIMgr.instance` or an {@link EventProxy} itself. */
export type EventHub<Payloads> = EventProxy<Payloads> | { readonly eventProxy: EventProxy<Payloads> };

/** Timers, listeners and cleanups of one object. `end` disposes of them all. */
export class Disposables {
  readonly toolSet = new ToolSet();
  private cleanups: (() => void)[] = [];

  /** Adds a cleanup that `end` calls. */
  add(undo: () => void): void {
    this.cleanups.push(undo);
  }

  listen<Payloads, Name extends NameOf<Payloads>, Caller>(
    hub: EventHub<Payloads>,
    name: Name,
    caller: Caller,
    callback: Callback<Caller, EventArguments<Payloads, Name>>,
  ): void {
    const events = 'eventProxy' in hub ? hub.eventProxy : hub;
    events.addListener(name, caller, callback);
    this.add(() => events.removeListener(name, caller, callback));
  }

  end(): void {
    this.toolSet.removeAll();
    const { cleanups: undos } = this;
    this.cleanups = [];
    for (const undo of undos) guarded(undo);
  }
}
