import { guarded } from '#platform/guarded';
import type { Callback } from './callback';
import type { EventArguments, EventProxy, NameOf } from './event-proxy';
import { ToolSet } from './tool-set';

/** Whatever raises events: `DI.DIEvent`, `FW.FWEvent`, `UIMgr.instance` or a list of listeners itself. */
export type EventHub<Payloads> = EventProxy<Payloads> | { readonly eventProxy: EventProxy<Payloads> };

/** What an object has started and must not leave behind. All of it ends together. */
export class Disposables {
  readonly toolSet = new ToolSet();
  private undos: (() => void)[] = [];

  /** Keeps what takes something back: a mark on another object, for example. */
  add(undo: () => void): void {
    this.undos.push(undo);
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
    const { undos } = this;
    this.undos = [];
    for (const undo of undos) guarded(undo);
  }
}
