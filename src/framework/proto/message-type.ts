import { Reader, Writer } from 'protobufjs/minimal.js';
import type { Field } from './field';
import { readInt64, readSint64, writeInt64, writeSint64 } from './int64';

/** A decoded message or nested record: values by field name. */
export type MessageRecord = Record<string, unknown>;

const nothing: MessageRecord = Object.freeze({});

/** Shared by all messages, since only one is written at a time. */
const sharedWriter = new Writer();

/**
 * Encodes and decodes one type of message according to the schema. Generates no code at run time, which mini-game hosts
 * forbid.
 *
 * A decoded record has every field. One that wasn't sent returns its default from the record's prototype, so
 * `Object.hasOwn(record, 'count')` tells a sent 0 from a missing value. `Func.deepClone` keeps these defaults, `{
 * ...record }` loses them.
 */
export class MessageType {
  /** Index: field number. */
  private readonly fieldsByNumber: (Field | undefined)[] = [];
  private readonly requiredRecords: readonly Field[];
  private readonly EmptyRecord: new () => MessageRecord;

  /**
   * @param fields ordered by number
   * @param findType returns the type of a nested record
   */
  constructor(
    readonly name: string,
    readonly fields: readonly Field[],
    private readonly findType: (name: string) => MessageType,
  ) {
    for (const field of fields) this.fieldsByNumber[field.number] = field;
    this.requiredRecords = fields.filter(field => field.label === 'required' && field.kind === 'message');
    this.EmptyRecord = emptyRecordClass(fields);
  }

  /** Creates a record with these fields. The others return their defaults. */
  create(fields: object = nothing): MessageRecord {
    const record = new this.EmptyRecord();
    for (const [name, value] of Object.entries(fields)) {
      if (value !== undefined && value !== null) record[name] = value;
    }
    return this.withRequiredRecords(record);
  }

  /**
   * Encodes a message into a buffer of its own. Required fields are always written, optional ones if the record has
   * them, even if they are 0.
   */
  encode(record?: object | null): Uint8Array {
    const writer = startWriting();
    this.write(writer, (record ?? nothing) as MessageRecord);
    return finishWriting(writer);
  }

  /** Decodes a message. Throws if the bytes are malformed; the error names the field. */
  decode(bytes: Uint8Array): MessageRecord {
    return this.read(new Reader(bytes), bytes.length);
  }

  /** Encodes a single field, as in pushes that change a cached record. An empty list has no bytes. */
  encodeField(number: number, value: unknown): Uint8Array {
    const field = this.fieldsByNumber[number];
    if (!field) throw new RangeError(`${this.name} has no field ${number}.`);
    const writer = startWriting();
    if (field.label === 'repeated') this.writeElements(writer, field, value as unknown[]);
    else this.writeValue(writer, field, value);
    return finishWriting(writer);
  }

  /** Decodes a single field to its name and value. Returns `undefined` if there is no such field. */
  decodeField(number: number, bytes: Uint8Array): { name: string; value: unknown } | undefined {
    const name = this.fieldsByNumber[number]?.name;
    return name === undefined ? undefined : { name, value: this.decode(bytes)[name] };
  }

  private write(writer: Writer, record: MessageRecord): void {
    for (const field of this.fields) {
      const value = record[field.name];
      if (value === undefined || value === null) {
        if (field.label === 'required') this.writeValue(writer, field, field.defaultValue ?? nothing);
      } else if (field.label === 'repeated') {
        this.writeElements(writer, field, value as unknown[]);
      } else if (
        field.label === 'required' ||
        value !== field.defaultValue ||
        Object.hasOwn(record, field.name)
      ) {
        this.writeValue(writer, field, value);
      }
    }
  }

  private writeElements(writer: Writer, field: Field, list: readonly unknown[]): void {
    for (const element of list) this.writeValue(writer, field, element);
  }

  private writeValue(writer: Writer, field: Field, value: unknown): void {
    writer.uint32(field.key);
    switch (field.kind) {
      case 'int32':
        writer.int32(value as number);
        break;
      case 'int64':
        writeInt64(writer, value as number);
        break;
      case 'string':
        writer.string(value as string);
        break;
      case 'bool':
        writer.bool(value as boolean);
        break;
      case 'sint32':
        writer.sint32(value as number);
        break;
      case 'sint64':
        writeSint64(writer, value as number);
        break;
      case 'double':
        writer.double(value as number);
        break;
      case 'float':
        writer.float(value as number);
        break;
      case 'bytes':
        writer.bytes(value as Uint8Array);
        break;
      case 'message':
        writer.fork();
        this.typeOf(field).write(writer, value as MessageRecord);
        writer.ldelim();
    }
  }

  private read(reader: Reader, length: number): MessageRecord {
    const record = new this.EmptyRecord();
    const outerEnd = enter(reader, length);
    while (reader.pos < reader.len) {
      const key = reader.uint32();
      try {
        this.readField(reader, key, record);
      } catch (error) {
        const number = key >>> 3;
        const name = this.fieldsByNumber[number]?.name ?? number;
        throw new RangeError(`${this.name}.${name}: ${(error as Error).message}`);
      }
    }
    reader.len = outerEnd;
    return this.withRequiredRecords(record);
  }

  private readField(reader: Reader, key: number, record: MessageRecord): void {
    const number = key >>> 3;
    const wireType = key & 7;
    const field = this.fieldsByNumber[number];
    if (field === undefined) {
      reader.skipType(wireType, 0, number);
    } else if (field.wireType === wireType) {
      const value = this.readValue(reader, field);
      if (field.label === 'repeated') (record[field.name] as unknown[]).push(value);
      else record[field.name] = value;
    } else if (field.label === 'repeated' && wireType === 2) {
      this.readPacked(reader, field, record[field.name] as unknown[]);
    } else {
      reader.skipType(wireType, 0, number);
    }
  }

  /** Reads a packed list. This client doesn't write packed lists, but the server may. */
  private readPacked(reader: Reader, field: Field, list: unknown[]): void {
    const outerEnd = enter(reader, reader.uint32());
    while (reader.pos < reader.len) list.push(this.readValue(reader, field));
    reader.len = outerEnd;
  }

  private readValue(reader: Reader, field: Field): unknown {
    switch (field.kind) {
      case 'int32':
        return reader.int32();
      case 'int64':
        return readInt64(reader);
      case 'string':
        return reader.string();
      case 'bool':
        return reader.bool();
      case 'sint32':
        return reader.sint32();
      case 'sint64':
        return readSint64(reader);
      case 'double':
        return reader.double();
      case 'float':
        return reader.float();
      case 'bytes':
        // Copied, because a view would keep the whole batch in memory.
        return new Uint8Array(reader.bytes());
      case 'message':
        return this.typeOf(field).read(reader, reader.uint32());
    }
  }

  /** Adds required records that the sender left out, so that callers needn't check for them. */
  private withRequiredRecords(record: MessageRecord): MessageRecord {
    for (const field of this.requiredRecords) record[field.name] ??= this.typeOf(field).create();
    return record;
  }

  private typeOf(field: Field): MessageType {
    field.type ??= this.findType(field.typeName);
    return field.type;
  }
}

/** Creates a class whose instances have the defaults on the prototype and lists of their own. */
function emptyRecordClass(fields: readonly Field[]): new () => MessageRecord {
  const lists = fields.filter(field => field.label === 'repeated').map(field => field.name);
  function EmptyRecord(this: MessageRecord) {
    for (const name of lists) this[name] = [];
  }
  const single = fields.filter(field => field.label !== 'repeated');
  EmptyRecord.prototype = Object.fromEntries(single.map(field => [field.name, field.defaultValue]));
  return EmptyRecord as unknown as new () => MessageRecord;
}

function startWriting(): Writer {
  sharedWriter.pos = 0;
  sharedWriter.states = null;
  return sharedWriter;
}

/** The writer's own `finish` may return a view into a larger buffer, which sockets would send whole. */
function finishWriting(writer: Writer): Uint8Array {
  return writer.finishInto(new Uint8Array(writer.pos));
}

/** Limits the reader to the next `length` bytes. Returns the old limit, to restore it afterwards. */
function enter(reader: Reader, length: number): number {
  const outerEnd = reader.len;
  if (reader.pos + length > outerEnd) throw new RangeError('The message ends too early.');
  reader.len = reader.pos + length;
  return outerEnd;
}
