import { EnumCacheOperaterType } from '#app/generated/enums';
import type { Field } from '#framework/proto/field';
import { nameHash } from '#framework/proto/message-id';
import type { MessageRecord, MessageType } from '#framework/proto/message-type';
import type { Body, MessageName, Messages } from '#framework/proto/messages';
import { refuse } from './refusal';
import { checked, encode, type Parcel, parcel, type RecordName, typeOf } from './wire';

type Key = string | number;

const {
  CacheOperaterType_Update: update,
  CacheOperaterType_Delete: remove,
  CacheOperaterType_UpdateByField: updateFields,
} = EnumCacheOperaterType;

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
  private readonly before = new Map<string, Uint8Array | undefined>();
  /** The keys in their order before a record was deleted. */
  private order: string[] | undefined;
  private readonly type: MessageType;
  private readonly keyType: MessageType;

  /**
   * @param saved the records to begin with
   * @param onLook told whenever records are handed out, since they may be changed then
   */
  constructor(
    readonly name: Name,
    saved: readonly object[],
    private readonly onLook: () => void,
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
    return this.look(key.join());
  }

  /** The record with that key. The request is refused when the player has none. */
  get(...key: Key[]): Messages[Name] {
    return this.find(...key) ?? refuse('数据不存在');
  }

  all(): Messages[Name][] {
    return [...this.records.keys()].map(key => this.look(key)!);
  }

  /** Adds a record, or replaces the one with the same key. */
  put(record: Body<Messages[Name]>): Messages[Name] {
    const key = this.keyOf(checked(this.name, record) as MessageRecord);
    this.look(key);
    this.set(record);
    return this.look(key)!;
  }

  delete(...key: Key[]): void {
    this.look(key.join());
    this.order ??= [...this.records.keys()];
    this.records.delete(key.join());
  }

  /** The push that tells a client of all changes since they were last settled; nothing when there are none. */
  pushChanges(): Parcel | undefined {
    const changes = new Map<number, Uint8Array[]>();
    for (const [key, before] of this.before) {
      const change = this.changeOf(this.records.get(key), before);
      if (change) changes.set(change.operation, [...(changes.get(change.operation) ?? []), change.data]);
    }
    return this.push(changes);
  }

  /** Makes all changes final. */
  settle(): void {
    this.before.clear();
    this.order = undefined;
  }

  /** Puts back everything that changed since it was last settled. */
  undo(): void {
    for (const [key, before] of this.before) {
      if (before) this.records.set(key, this.type.decode(before));
      else this.records.delete(key);
    }
    for (const key of this.order ?? []) this.moveToEnd(key);
    this.settle();
  }

  /** The push that tells a client of all records. */
  pushAll(): Parcel | undefined {
    const records = [...this.records.values()].map(record => this.type.encode(record));
    return this.push(new Map(records.length ? [[update, records]] : []));
  }

  toJSON(): unknown {
    return this.records.size ? [...this.records.values()] : undefined;
  }

  private look(key: string): Messages[Name] | undefined {
    const record = this.records.get(key);
    if (!this.before.has(key)) {
      this.before.set(key, record && this.type.encode(record));
      this.onLook();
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

  private push(changes: ReadonlyMap<number, Uint8Array[]>): Parcel | undefined {
    if (!changes.size) return undefined;
    const tlCmdCacheOperater = [...changes].map(([enumCacheOperaterType, tlData]) => ({
      enumCacheOperaterType,
      tlData,
    }));
    const cacheEnum = nameHash(`${this.name}Enum`);
    // Every push has the same fields.
    return parcel(`${this.name}CacheAppMsg` as 'CmdItemVOCacheAppMsg', {
      cmdCacheOperaterList: [{ cacheEnum, tlCmdCacheOperater }],
    });
  }

  private changeOf(
    record: MessageRecord | undefined,
    before: Uint8Array | undefined,
  ): { operation: number; data: Uint8Array } | undefined {
    const { type, keyType } = this;
    if (!before) return record && { operation: update, data: type.encode(record) };
    const old = type.decode(before);
    if (!record) return { operation: remove, data: keyType.encode(old) };
    const now = type.encode(record);
    if (!Buffer.compare(before, now)) return undefined;
    const fields = changedFields(type, old, record);
    if (!fields) return { operation: update, data: now };
    const change = { key: keyType.encode(record), tlCmdCacheFieldData: fields };
    return { operation: updateFields, data: encode('CmdCacheUpdateByField', change) };
  }
}

interface FieldData {
  fieldNumber: number;
  data: Uint8Array;
}

/** The fields that differ; nothing when one of them is gone, which no push of fields can tell. */
function changedFields(
  type: MessageType,
  before: MessageRecord,
  now: MessageRecord,
): FieldData[] | undefined {
  const changed: FieldData[] = [];
  for (const field of type.fields) {
    const old = fieldBytes(type, field, before);
    const data = fieldBytes(type, field, now);
    if (old && !data) return undefined;
    if (data && (!old || Buffer.compare(old, data))) changed.push({ fieldNumber: field.number, data });
  }
  return changed;
}

/** Nothing for a field that is not sent. */
function fieldBytes(type: MessageType, field: Field, record: MessageRecord): Uint8Array | undefined {
  const value = record[field.name] ?? undefined;
  const isSent = value !== undefined && (field.label !== 'optional' || Object.hasOwn(record, field.name));
  return isSent ? type.encodeField(field.number, value) : undefined;
}
