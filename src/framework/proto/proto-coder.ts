import { util } from 'protobufjs/minimal.js';
import { ScriptObject } from '../script-object';
import { MessageRegistry } from './message-registry';
import type { MessageRecord, MessageType } from './message-type';
import type { Body, MessageName, Messages } from './messages';
import { Schema } from './schema';

/** Encrypts the body of a request. The server has to know the same key. */
type PayloadCipher = (data: Uint8Array) => Uint8Array;

/** Messages that wrap a single value, by the value's type. */
const baseTypes: Readonly<Record<string, string>> = {
  int32: 'CmdInt32',
  int64: 'CmdInt64',
  double: 'CmdDouble',
  float: 'CmdFloat',
};

/** Messages that can be appended to a request, by their number. */
const appendedMessages: Readonly<Record<number, string>> = { 1: 'CmdGuideList' };

/**
 * Encodes and decodes the messages of the game servers, by name or by id. Never throws: errors are logged, and the
 * result is `undefined`.
 */
export class ProtoCoder extends ScriptObject {
  static readonly protojs = true;

  /**
   * Set if the server requires encrypted requests. The client has no key of its own, so this is `undefined` otherwise.
   */
  payloadCipher: PayloadCipher | undefined;

  private schema: Schema | undefined;
  private registry = new MessageRegistry();

  get needEncrypt(): boolean {
    return this.payloadCipher !== undefined;
  }

  /** Adopts the schema of the `protobuf` bundle. Returns false if that bundle isn't loaded. */
  async init(): Promise<boolean> {
    if (!Schema.current) {
      this.error('ProtoCoder init: the protobuf bundle is not loaded');
      return false;
    }
    if (this.schema === Schema.current) return true;
    this.schema = Schema.current;
    this.registry = new MessageRegistry();
    this.registry.addAll(this.schema.namesOf('g'));
    return true;
  }

  /** Encodes a request or, under the name `ClientCmdData`, the envelope around one. */
  encode<Name extends MessageName>(name: Name, record?: Body<Messages[Name]> | null): Uint8Array | undefined {
    return name === 'ClientCmdData' ? this.encodeDataByName(name, record) : this.encodeReqMgs(name, record);
  }

  /** Encodes a request and encrypts it if the server requires that. */
  encodeReqMgs<Name extends MessageName>(
    name: Name,
    record?: Body<Messages[Name]> | null,
  ): Uint8Array | undefined {
    if (this.getMessageId(name) === undefined) {
      this.error('ProtoCoder encode messageId null: ', name);
      return undefined;
    }
    const data = this.encodeDataByName(name, record);
    return data && this.payloadCipher ? this.payloadCipher(data) : data;
  }

  /** Encodes any message, without encryption. */
  encodeDataByName<Name extends MessageName>(
    name: Name,
    record?: Body<Messages[Name]> | null,
  ): Uint8Array | undefined {
    return this.attempt(name, type => type.encode(record));
  }

  /** Decodes the envelope around the messages of a game server. */
  decode(data: Uint8Array): Messages['ServerCmdData'] | undefined {
    return this.decodeDataByName('ServerCmdData', data);
  }

  /** Decodes an answer, a broadcast or a push. */
  decodeDataById(id: number, data: Uint8Array): MessageRecord | undefined {
    const name = this.getRspNameById(id);
    if (name) return this.attempt(name, type => type.decode(data));
    this.error('ProtoCoder decodeDataById messageId rspClass null: ', id);
    return undefined;
  }

  decodeDataByName<Name extends MessageName>(name: Name, data: Uint8Array): Messages[Name] | undefined;
  decodeDataByName(name: string, data: Uint8Array): MessageRecord | undefined;
  decodeDataByName(name: string, data: Uint8Array): MessageRecord | undefined {
    return this.attempt(name, type => type.decode(data));
  }

  /** Decodes a message that was appended to a request. */
  decodeAppend(id: number, data: Uint8Array): MessageRecord | undefined {
    const name = appendedMessages[id];
    if (name) return this.attempt(name, type => type.decode(data));
    this.error('ProtoCoder decodeAppend messageId rspClass null: ', id);
    return undefined;
  }

  /** Decodes a single value, such as an `int64`. A `string` is plain UTF-8. */
  decodeBaseType(typeName: string, data: Uint8Array): unknown {
    const name = baseTypes[typeName];
    if (name) return this.attempt(name, type => type.decode(data).value);
    if (typeName === 'string') return util.utf8.read(data, 0, data.length);
    this.error('ProtoCoder decodeBaseType dataType null: ', typeName);
    return undefined;
  }

  lookupClass(name: string): MessageType | undefined {
    return this.schema?.find(name);
  }

  /** Returns the type of the request with this id. */
  getProto(id: number): MessageType | undefined {
    const name = this.getReqNameById(id);
    return name ? this.lookupClass(name) : undefined;
  }

  addMessage(id: number, baseName: string): void {
    this.registry.add(id, baseName);
  }

  /** Returns the name of the answer, broadcast or push with this id. */
  getRspNameById(id: number): string | undefined {
    return this.registry.find(id)?.received;
  }

  getReqNameById(id: number): string | undefined {
    return this.registry.find(id)?.request;
  }

  getMessageId(request: string): number | undefined {
    return this.registry.idOf(request);
  }

  /** Returns the type of the cached records that the push with this id changes. */
  getCacheSubName(id: number): string | undefined {
    return this.isCacheApp(id) ? this.getRspNameById(id)?.replace(/CacheAppMsg$/, '') : undefined;
  }

  isBro(id: number): boolean {
    return this.registry.find(id)?.kind === 'broadcast';
  }

  isCacheApp(id: number): boolean {
    return this.registry.find(id)?.kind === 'cachePush';
  }

  override destroy(): void {
    this.schema = undefined;
    this.registry = new MessageRegistry();
    this.payloadCipher = undefined;
    super.destroy();
  }

  /** Calls a function with a message's type. Logs errors and returns `undefined` then. */
  private attempt<Result>(name: string, action: (type: MessageType) => Result): Result | undefined {
    const type = this.lookupClass(name);
    if (!type) {
      this.error('ProtoCoder: no message of the name', name);
      return undefined;
    }
    try {
      return action(type);
    } catch (error) {
      this.error(`ProtoCoder ${name}:`, error);
      return undefined;
    }
  }
}
