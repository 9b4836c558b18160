import { messageId } from '#framework/proto/message-id';
import { MessageRegistry } from '#framework/proto/message-registry';
import type { MessageType } from '#framework/proto/message-type';
import type { Body, MessageName, Messages, RequestName } from '#framework/proto/messages';
import { Schema } from '#framework/proto/schema';
import { schemaText } from '#protobuf/generated/schema';

export type BroadcastName = MessageName & `${string}BC`;

/** Names of the records that clients cache. */
export type RecordName = {
  [Name in MessageName]: Name extends `${infer Record}CacheAppMsg` ? Record & MessageName : never;
}[MessageName];

export const schema = new Schema(schemaText);

export const recordNames = schema
  .namesOf('g')
  .filter(name => name.endsWith('CacheAppMsg'))
  .map(name => name.replace(/CacheAppMsg$/, '') as RecordName);

/** Records with byte fields. JSON doesn't support those. */
export const recordsWithBytes: ReadonlySet<RecordName> = new Set(
  recordNames.filter(name => holdsBytes(name)),
);

const gameMessages = new MessageRegistry();
gameMessages.addAll(schema.namesOf('g'));

export function typeOf(name: MessageName): MessageType {
  return schema.find(name)!;
}

function holdsBytes(name: string, seen = new Set<string>()): boolean {
  if (seen.has(name)) return false;
  seen.add(name);
  return typeOf(name as MessageName).fields.some(
    ({ kind, typeName }) => kind === 'bytes' || (kind === 'message' && holdsBytes(typeName, seen)),
  );
}

export function encode<Name extends MessageName>(
  name: Name,
  record?: Body<Messages[Name]> | null,
): Uint8Array {
  return typeOf(name).encode(record);
}

/** Throws if the bytes aren't a valid message of this type. */
export function decode<Name extends MessageName>(name: Name, bytes: Uint8Array): Messages[Name] {
  return typeOf(name).decode(bytes) as unknown as Messages[Name];
}

/** Returns the name of the request with this id, or `undefined`. */
export function requestName(id: number): RequestName | undefined {
  return gameMessages.find(id)?.request as RequestName | undefined;
}

export interface EncodedMessage {
  id: number;
  bytes: Uint8Array;
}

export function encodeMessage<Name extends MessageName>(
  name: Name,
  record?: Body<Messages[Name]> | null,
): EncodedMessage {
  return { id: messageId(name), bytes: encode(name, checked(name, record ?? {})) };
}

/**
 * Returns the record. Throws if the message has no such field: TypeScript rarely reports additional fields in return
 * values, and the codec silently omits them.
 */
export function checked<Fields extends object>(name: string, record: Fields): Fields {
  const fields = fieldsOf(name);
  for (const [key, value] of Object.entries(record)) {
    const field = fields.get(key);
    if (!field) throw new TypeError(`${name} has no field ${key}`);
    if (field.kind !== 'message') continue;
    for (const inner of [value].flat()) if (inner) checked(field.typeName, inner);
  }
  return record;
}

type Fields = ReadonlyMap<string, MessageType['fields'][number]>;

const knownFields = new Map<string, Fields>();

function fieldsOf(name: string): Fields {
  const fields =
    knownFields.get(name) ?? new Map(schema.find(name)!.fields.map(field => [field.name, field]));
  knownFields.set(name, fields);
  return fields;
}

/** Returns a copy in which missing fields have their default values, including those of nested records. */
export function withDefaults<Name extends MessageName>(
  name: Name,
  record: Body<Messages[Name]>,
): Messages[Name] {
  return decode(name, encode(name, checked(name, record)));
}
