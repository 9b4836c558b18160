import type { MessageRecord } from './message-type';
import type { Body, MessageName, Messages } from './messages';
import { ProtoCoder } from './proto-coder';

/**
 * The coder that all game connections share, for features that open or build a message themselves:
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

  /** The name of the answer, broadcast or push that is received under the id. */
  getRspMsg(id: number): string | undefined {
    return this.protoCoder.getRspNameById(id);
  }

  /** The name of the request that is sent under the id. */
  getReqMsg(id: number): string | undefined {
    return this.protoCoder.getReqNameById(id);
  }

  /** Whether a broadcast is received under the id. */
  isBro(id: number): boolean {
    return this.protoCoder.isBro(id);
  }

  /** Whether a push of cached records is received under the id. */
  isCacheApp(id: number): boolean {
    return this.protoCoder.isCacheApp(id);
  }
}
