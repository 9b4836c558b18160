import type { Callback } from './callback';
import { type EventArguments, EventProxy } from './event-proxy';
import type { CacheChange } from './game-cache';
import type { MessageName, Messages } from './proto/messages';
import { ScriptObject } from './script-object';

type RecordEvents = { [Name in MessageName]: [record: Messages[Name]] };
type UpdateEvents = { [Name in MessageName]: [record: Messages[Name], changed: Partial<Messages[Name]>] };

type OnRecord<Name, Caller> = Callback<Caller, EventArguments<RecordEvents, Name>>;
type OnUpdate<Name, Caller> = Callback<Caller, EventArguments<UpdateEvents, Name>>;

/**
 * Events of the cached server records, by record type:
 *
 * ```ts
 * this.listen(DI.CacheMgr.updated, 'CmdPlayerVO', (player, changed) => {
 *   if ('vipLevel' in changed) this.showVip(player.vipLevel);
 * });
 * ```
 *
 * `listen` removes the listener by itself. After `setEventUpdate` and its siblings the caller has to remove it.
 */
export abstract class GameCacheEvents extends ScriptObject {
  readonly added = new EventProxy<RecordEvents>();
  readonly updated = new EventProxy<UpdateEvents>();
  readonly changed = new EventProxy<RecordEvents>();
  readonly removed = new EventProxy<RecordEvents>();

  /** Listens for new records. */
  setEventAdd<Name extends MessageName, Caller>(name: Name, caller: Caller, call: OnRecord<Name, Caller>) {
    this.added.addListener(name, caller, call);
  }

  removeEventAdd<Name extends MessageName, Caller>(name: Name, caller: Caller, call: OnRecord<Name, Caller>) {
    this.added.removeListener(name, caller, call);
  }

  /** Listens for changed fields of a record. The second argument holds only the fields that changed. */
  setEventUpdate<Name extends MessageName, Caller>(name: Name, caller: Caller, call: OnUpdate<Name, Caller>) {
    this.updated.addListener(name, caller, call);
  }

  removeEventUpdate<Name extends MessageName, Caller>(
    name: Name,
    caller: Caller,
    call: OnUpdate<Name, Caller>,
  ) {
    this.updated.removeListener(name, caller, call);
  }

  /** Listens for added, changed and removed records. */
  setEventChange<Name extends MessageName, Caller>(name: Name, caller: Caller, call: OnRecord<Name, Caller>) {
    this.changed.addListener(name, caller, call);
  }

  removeEventChange<Name extends MessageName, Caller>(
    name: Name,
    caller: Caller,
    call: OnRecord<Name, Caller>,
  ) {
    this.changed.removeListener(name, caller, call);
  }

  /** Listens for removed records. */
  setEventRemove<Name extends MessageName, Caller>(name: Name, caller: Caller, call: OnRecord<Name, Caller>) {
    this.removed.addListener(name, caller, call);
  }

  removeEventRemove<Name extends MessageName, Caller>(
    name: Name,
    caller: Caller,
    call: OnRecord<Name, Caller>,
  ) {
    this.removed.removeListener(name, caller, call);
  }

  removeEventCallerAllCache(caller: object): void {
    for (const events of [this.added, this.updated, this.changed, this.removed]) {
      events.removeCallerListener(caller);
    }
  }

  protected notify(name: MessageName, change: CacheChange | undefined): void {
    if (!change) return;
    const record = change.record as never;
    if (change.kind === 'updated') this.updated.execute(name, record, change.changed);
    else this[change.kind].execute(name, record);
    this.changed.execute(name, record);
  }
}
