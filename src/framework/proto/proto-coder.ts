import { util } from 'protobufjs/minimal.js';
import { ScriptObject } from '../script-object';
import { MessageRegistry } from './message-registry';
import type { MessageRecord, MessageType } from './message-type';
import type { Body, MessageName, Messages } from './messages';
import { Schema } from './schema';

/** Enciphers the body of a request. The server has to know the same key. */
type PayloadCipher = (data: Uint8Array) => Uint8Array;

/** The messages that carry a single value, by the value's type. */
const baseTypes: Readonly<Record<string, string>> = {
  int32: 'CmdInt32',
  int64: 'CmdInt64',
  double: 'CmdDouble',
  float: 'CmdFloat',
};

/** What may ride along with a request, by the number of its kind. */
const appendedMessages: Readonly<Record<number, string>> = { 1: 'CmdGuideList' };

/**
 * Writes and reads the messages of the game servers, by name or by id. Nothing here throws: what cannot be
 * written or read is logged and gives nothing.
 */
export class ProtoCoder extends ScriptObject {
  static readonly protojs = true;

  /**
   * Set by a server's settings when it wants the bodies of requests enciphered. The client brings no key of its
   * own, so that this stays off otherwise.
   */
  payloadCipher: PayloadCipher | undefined;

  private schema: Schema | undefined;
  private registry = new MessageRegistry();

  get needEncrypt(): boolean {
    return this.payloadCipher !== undefined;
  }

  /** Takes over the schema that the `protobuf` bundle brought. Gives false when the bundle did not load. */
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

  /** The bytes of a request or, under the name `ClientCmdData`, of the envelope around one. */
  encode<Name extends MessageName>(name: Name, record?: Body<Messages[Name]> | null): Uint8Array | undefined {
    return name === 'ClientCmdData' ? this.encodeDataByName(name, record) : this.encodeReqMgs(name, record);
  }

  /** The bytes of a request, enciphered when a server wants that. */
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

  /** The bytes of any message, never enciphered. */
  encodeDataByName<Name extends MessageName>(
    name: Name,
    record?: Body<Messages[Name]> | null,
  ): Uint8Array | undefined {
    return this.attempt(name, type => type.encode(record));
  }

  /** Opens the envelope of what a game server sent. */
  decode(data: Uint8Array): Messages['ServerCmdData'] | undefined {
    return this.decodeDataByName('ServerCmdData', data);
  }

  /** Reads an answer, a broadcast or a push. */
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

  /** Reads what rode along with a request. */
  decodeAppend(id: number, data: Uint8Array): MessageRecord | undefined {
    const name = appendedMessages[id];
    if (name) return this.attempt(name, type => type.decode(data));
    this.error('ProtoCoder decodeAppend messageId rspClass null: ', id);
    return undefined;
  }

  /** Reads a single value, such as an `int64`. A `string` is plain UTF-8. */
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

  /** The type of the request that is sent under the id. */
  getProto(id: number): MessageType | undefined {
    const name = this.getReqNameById(id);
    return name ? this.lookupClass(name) : undefined;
  }

  addMessage(id: number, baseName: string): void {
    this.registry.add(id, baseName);
  }

  /** The name of the answer, broadcast or push that is received under the id. */
  getRspNameById(id: number): string | undefined {
    return this.registry.find(id)?.received;
  }

  getReqNameById(id: number): string | undefined {
    return this.registry.find(id)?.request;
  }

  getMessageId(request: string): number | undefined {
    return this.registry.idOf(request);
  }

  /** The name of the record whose changes are pushed under the id. */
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

  /** Does something with a message's type that fails when a record or its bytes are none of that type. */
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
