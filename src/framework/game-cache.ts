import type { MessageRecord, MessageType } from './proto/message-type';
import type { Messages } from './proto/messages';
import { ProtoMgr } from './proto/proto-mgr';

type FieldUpdate = Messages['CmdCacheUpdateByField'];

/** The key of a record. `undefined` for types with only one record. */
export type CacheKey = string | number | undefined;

export type CacheChange =
  | { readonly kind: 'added' | 'removed'; readonly record: MessageRecord }
  | { readonly kind: 'updated'; readonly record: MessageRecord; readonly changed: MessageRecord };

/** Operations of a push. */
enum Operation {
  /** Adds or replaces a whole record. */
  update = 1,
  /** Removes the record with the given key. */
  delete = 2,
  /** Changes some fields of a record. */
  updateByField = 3,
}

/** Cached records of one type. A cached record keeps its identity: pushes change that same object. */
export class GameCache {
  private readonly coder = ProtoMgr.get().protoCoder;
  private readonly records = new Map<string, MessageRecord>();
  private readonly type: MessageType;
  private readonly keyType: MessageType;

  /** @param name - a record type with a key type: `CmdItemVO` and `CmdItemVO_Key` */
  constructor(name: string) {
    this.type = this.coder.lookupClass(name)!;
    this.keyType = this.coder.lookupClass(`${name}_Key`)!;
  }

  get(key: CacheKey): MessageRecord | undefined {
    return this.records.get(String(key ?? ''));
  }

  /** Returns the record whose key fields have these values. */
  find(keys: object): MessageRecord | undefined {
    return this.records.get(this.keyOf(keys));
  }

  values(): MessageRecord[] {
    return [...this.records.values()];
  }

  /** Applies one item of a push. Throws if its bytes can't be read; the cache is unchanged then. */
  apply(operation: Operation, data: Uint8Array): CacheChange | undefined {
    switch (operation) {
      case Operation.update:
        return this.addOrUpdate(this.type.decode(data));
      case Operation.delete:
        return this.remove(this.keyType.decode(data));
      case Operation.updateByField:
        return this.updateFields(data);
    }
  }

  addOrUpdate(fields: object): CacheChange {
    const record = this.type.create(fields);
    const cached = this.find(record);
    if (cached) {
      return assign(
        cached,
        record,
        this.type.fields.map(({ name }) => name),
      );
    }
    this.records.set(this.keyOf(record), record);
    return { kind: 'added', record };
  }

  remove(keys: object): CacheChange | undefined {
    const record = this.find(keys);
    this.records.delete(this.keyOf(keys));
    return record && { kind: 'removed', record };
  }

  /** Each field arrives encoded as in the whole record. */
  private updateFields(data: Uint8Array): CacheChange | undefined {
    const update = this.coder.lookupClass('CmdCacheUpdateByField')!.decode(data) as unknown as FieldUpdate;
    const record = this.find(this.keyType.decode(update.key));
    if (!record) return undefined;
    const fields: MessageRecord = {};
    for (const { fieldNumber, data } of update.tlCmdCacheFieldData) {
      const field = this.type.decodeField(fieldNumber, data);
      if (field) fields[field.name] = field.value;
    }
    return assign(record, fields, Object.keys(fields));
  }

  private keyOf(fields: object): string {
    return this.keyType.fields.map(({ name }) => (fields as MessageRecord)[name]).join();
  }
}

/** Copies the named fields from the source to the record. */
function assign(record: MessageRecord, source: MessageRecord, names: readonly string[]): CacheChange {
  const changed: MessageRecord = {};
  for (const name of names) {
    if (!isSame(record[name], source[name])) changed[name] = source[name];
    // Deleting a field that wasn't sent lets it read as its default, while `Object.hasOwn` still tells it from a 0.
    if (Object.hasOwn(source, name)) record[name] = source[name];
    else delete record[name];
  }
  return { kind: 'updated', record, changed };
}

function isSame(a: unknown, b: unknown): boolean {
  if (a === b) return true;
  if (!isObject(a) || !isObject(b)) return false;
  const names = Object.keys(a);
  return names.length === Object.keys(b).length && names.every(name => isSame(a[name], b[name]));
}

function isObject(value: unknown): value is MessageRecord {
  return typeof value === 'object' && value !== null;
}
