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
 * A player's records of one kind, the same that the player's client caches. Change a record as any object:
 *
 * ```ts
 * const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
 * hero.isLock = !hero.isLock;
 * ```
 *
 * Whatever was looked at is compared when the request has been carried out. What changed goes to the client with the
 * answer, or is put back when the request failed.
 */
export class RecordSet<Name extends RecordName> {
  private readonly records = new Map<string, MessageRecord>();
  /** What the records that were looked at were like before; nothing for one that was not there. */
  private readonly original = new Map<string, Uint8Array | undefined>();
  /** The keys in their order before a record was deleted. */
  private order: string[] = [];
  private readonly type: MessageType;
  private readonly keyType: MessageType;

  /**
   * @param saved the records to begin with
   * @param onAccess told whenever records are handed out, since they may be changed then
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

  /** The record with that key, or nothing. Records of which there is only one have no key. */
  find(...key: Key[]): Messages[Name] | undefined {
    return this.access(key.join());
  }

  /** The record with that key. The request is refused when the player has none. */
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

  /** The push that tells a client of all changes since they were last settled; nothing when there are none. */
  pushChanges(): EncodedMessage | undefined {
    if (!this.original.size) return undefined;
    const changes = this.changes();
    return changes.length ? this.push(changes) : undefined;
  }

  /** The push of all records there are, be it none: a client that still has others drops them. */
  pushAll(): EncodedMessage {
    return this.push([...this.records.values()].map(record => replacement(this.type.encode(record))));
  }

  /** Makes all changes final. */
  commit(): void {
    // Most sets weren't looked at, and to clear an empty map costs as much as a full one.
    if (!this.original.size) return;
    this.original.clear();
    this.order = [];
  }

  /** Puts back everything that changed since it was last settled. */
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

  /** Keeps a copy in which the fields that were not given read as their defaults, in the records within it, too. */
  private set(record: object): void {
    const whole = this.type.decode(this.type.encode(record));
    this.records.set(this.keyOf(whole), whole);
  }

  private keyOf(record: MessageRecord): string {
    return this.keyType.fields.map(({ name, otherwise }) => record[name] ?? otherwise).join();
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
    // Every push has the same fields.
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
