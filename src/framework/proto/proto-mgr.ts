import type { MessageRecord } from './message-type';
import type { Body, MessageName, Messages } from './messages';
import { ProtoCoder } from './proto-coder';

/**
 * Holds the coder that all game connections share. Features use it to encode or decode nested messages themselves:
 *
 * ```ts
 * const extra = ProtoMgr.get().decodeDataByName(extend.clazzName, extend.message);
 * ```
 */
export class ProtoMgr {
  private static instance: ProtoMgr | undefined;

  readonly protoCoder = new ProtoCoder();

  static get(): ProtoMgr {
    ProtoMgr.instance ??= new ProtoMgr();
    return ProtoMgr.instance;
  }

  getMessageId(request: string): number | undefined {
    return this.protoCoder.getMessageId(request);
  }

  encode<Name extends MessageName>(name: Name, record?: Body<Messages[Name]> | null): Uint8Array | undefined {
    return this.protoCoder.encode(name, record);
  }

  encodeDataByName<Name extends MessageName>(
    name: Name,
    record?: Body<Messages[Name]> | null,
  ): Uint8Array | undefined {
    return this.protoCoder.encodeDataByName(name, record);
  }

  decode(data: Uint8Array): Messages['ServerCmdData'] | undefined {
    return this.protoCoder.decode(data);
  }

  decodeDataById(id: number, data: Uint8Array): MessageRecord | undefined {
    return this.protoCoder.decodeDataById(id, data);
  }

  decodeDataByName<Name extends MessageName>(name: Name, data: Uint8Array): Messages[Name] | undefined;
  decodeDataByName(name: string, data: Uint8Array): MessageRecord | undefined;
  decodeDataByName(name: string, data: Uint8Array): MessageRecord | undefined {
    return this.protoCoder.decodeDataByName(name, data);
  }

  /** Returns the name of the answer, broadcast or push with this id. */
  getRspMsg(id: number): string | undefined {
    return this.protoCoder.getRspNameById(id);
  }

  /** Returns the name of the request with this id. */
  getReqMsg(id: number): string | undefined {
    return this.protoCoder.getReqNameById(id);
  }

  /** Whether the id belongs to a broadcast. */
  isBro(id: number): boolean {
    return this.protoCoder.isBro(id);
  }

  /** Whether the id belongs to a push of cached records. */
  isCacheApp(id: number): boolean {
    return this.protoCoder.isCacheApp(id);
  }
}
