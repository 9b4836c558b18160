import { nameHash } from '#framework/proto/message-id';
import type { MessageRecord, MessageType } from '#framework/proto/message-type';
import type { Body, MessageName, Messages } from '#framework/proto/messages';
import { changeOf, type RecordChange, replacement } from './record-change';
import { refuse } from './refusal';
import { withoutBytes } from './saved-text';
import {
  checked,
  type EncodedMessage,
  encodeMessage,
  type RecordName,
  recordsWithBytes,
  typeOf,
} from './wire';

type Key = string | number;

/**
 * A player's records of one kind, which the client caches, too. Records can be changed like any object:
 *
 * ```ts
 * const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
 * hero.isLock = !hero.isLock;
 * ```
 *
 * After the request, all records that were read are compared with their previous state. Changes are sent along with the
 * answer, or undone if the request failed.
 */
export class RecordSet<Name extends RecordName> {
  private readonly records = new Map<string, MessageRecord>();
  /** Encoded records before the current request read them; `undefined` for those that didn't exist. */
  private readonly original = new Map<string, Uint8Array | undefined>();
  /** Order of the keys before the first deletion. */
  private order: string[] = [];
  private readonly type: MessageType;
  private readonly keyType: MessageType;

  /**
   * @param saved the initial records
   * @param onAccess called whenever records are read, since the caller may change them
   */
  constructor(
    readonly name: Name,
    saved: readonly object[],
    private readonly onAccess: () => void,
  ) {
    this.type = typeOf(name);
    this.keyType = typeOf(`${name}_Key` as MessageName);
    for (const record of saved) this.set(record);
  }

  get size(): number {
    return this.records.size;
  }

  /** Returns the record with this key, or `undefined`. Kinds with a single record need no key. */
  find(...key: Key[]): Messages[Name] | undefined {
    return this.access(key.join());
  }

  /** Returns the record with this key. Refuses the request if the player has none. */
  get(...key: Key[]): Messages[Name] {
    return this.find(...key) ?? refuse('数据不存在');
  }

  all(): Messages[Name][] {
    return [...this.records.keys()].map(key => this.access(key)!);
  }

  /** Adds a record, or replaces the one with the same key. */
  put(record: Body<Messages[Name]>): Messages[Name] {
    const key = this.keyOf(checked(this.name, record) as MessageRecord);
    this.access(key);
    this.set(record);
    return this.access(key)!;
  }

  delete(...key: Key[]): void {
    this.access(key.join());
    if (!this.order.length) this.order = [...this.records.keys()];
    this.records.delete(key.join());
  }

  /** Returns the message with all changes since the last commit, or `undefined` if there are none. */
  pushChanges(): EncodedMessage | undefined {
    if (!this.original.size) return undefined;
    const changes = this.changes();
    return changes.length ? this.push(changes) : undefined;
  }

  /** Returns the message with all records, even if there are none: the client drops all others. */
  pushAll(): EncodedMessage {
    return this.push([...this.records.values()].map(record => replacement(this.type.encode(record))));
  }

  /** Accepts all changes. */
  commit(): void {
    // Saves time: most sets weren't read, and clearing an empty map costs as much as clearing a full one.
    if (!this.original.size) return;
    this.original.clear();
    this.order = [];
  }

  /** Undoes all changes since the last commit. */
  rollBack(): void {
    for (const [key, before] of this.original) {
      if (before) this.records.set(key, this.type.decode(before));
      else this.records.delete(key);
    }
    for (const key of this.order) this.moveToEnd(key);
    this.commit();
  }

  toJSON(): unknown {
    const records = [...this.records.values()];
    if (!records.length) return undefined;
    return recordsWithBytes.has(this.name) ? withoutBytes(records) : records;
  }

  private access(key: string): Messages[Name] | undefined {
    const record = this.records.get(key);
    if (!this.original.has(key)) {
      this.original.set(key, record && this.type.encode(record));
      this.onAccess();
    }
    return record as unknown as Messages[Name] | undefined;
  }

  /** Stores a copy in which missing fields have their default values, including those of nested records. */
  private set(record: object): void {
    const whole = this.type.decode(this.type.encode(record));
    this.records.set(this.keyOf(whole), whole);
  }

  private keyOf(record: MessageRecord): string {
    return this.keyType.fields.map(({ name, defaultValue: otherwise }) => record[name] ?? otherwise).join();
  }

  private moveToEnd(key: string): void {
    const record = this.records.get(key);
    if (!record) return;
    this.records.delete(key);
    this.records.set(key, record);
  }

  private changes(): RecordChange[] {
    const { type, keyType, records } = this;
    return [...this.original]
      .map(([key, before]) => changeOf(type, keyType, before, records.get(key)))
      .filter(change => change !== undefined);
  }

  private push(changes: readonly RecordChange[]): EncodedMessage {
    const operations = [...new Set(changes.map(({ operation }) => operation))];
    // All cache messages have the same fields.
    return encodeMessage(`${this.name}CacheAppMsg` as 'CmdItemVOCacheAppMsg', {
      cmdCacheOperaterList: [
        {
          cacheEnum: nameHash(`${this.name}Enum`),
          tlCmdCacheOperater: operations.map(operation => ({
            enumCacheOperaterType: operation,
            tlData: changes.filter(change => change.operation === operation).map(({ data }) => data),
          })),
        },
      ],
    });
  }
}
