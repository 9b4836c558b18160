import { EnumCacheOperaterType } from '#app/generated/enums';
import type { Field } from '#framework/proto/field';
import type { MessageRecord, MessageType } from '#framework/proto/message-type';
import { encode } from './wire';

export interface RecordChange {
  operation: EnumCacheOperaterType;
  data: Uint8Array;
}

/**
 * Returns how a cached record must change, or `undefined` if it is the same as before.
 *
 * @param keyType the message that holds the record's key fields
 * @param before encoded record before the change, or `undefined` if it is new
 * @param record `undefined` if the record was deleted
 */
export function changeOf(
  type: MessageType,
  keyType: MessageType,
  before: Uint8Array | undefined,
  record: MessageRecord | undefined,
): RecordChange | undefined {
  if (!before) return record && replacement(type.encode(record));
  if (!record) {
    const key = keyType.encode(type.decode(before));
    return { operation: EnumCacheOperaterType.CacheOperaterType_Delete, data: key };
  }
  const now = type.encode(record);
  if (!Buffer.compare(before, now)) return undefined;
  const fields = changedFields(type, type.decode(before), record);
  if (!fields) return replacement(now);
  const change = { key: keyType.encode(record), tlCmdCacheFieldData: fields };
  return {
    operation: EnumCacheOperaterType.CacheOperaterType_UpdateByField,
    data: encode('CmdCacheUpdateByField', change),
  };
}

/** Returns a change that replaces the whole record or adds it. */
export function replacement(data: Uint8Array): RecordChange {
  return { operation: EnumCacheOperaterType.CacheOperaterType_Update, data };
}

interface FieldData {
  fieldNumber: number;
  data: Uint8Array;
}

/**
 * Returns the fields that differ. Returns `undefined` if a field was removed, since only a whole record can express
 * that.
 */
function changedFields(type: MessageType, old: MessageRecord, now: MessageRecord): FieldData[] | undefined {
  const changed: FieldData[] = [];
  for (const field of type.fields) {
    const before = fieldBytes(type, field, old);
    const data = fieldBytes(type, field, now);
    if (before && !data) return undefined;
    if (data && (!before || Buffer.compare(before, data))) changed.push({ fieldNumber: field.number, data });
  }
  return changed;
}

/** Returns `undefined` for fields that aren't sent. */
function fieldBytes(type: MessageType, field: Field, record: MessageRecord): Uint8Array | undefined {
  const value = record[field.name] ?? undefined;
  const isSent = value !== undefined && (field.label !== 'optional' || Object.hasOwn(record, field.name));
  return isSent ? type.encodeField(field.number, value) : undefined;
}
