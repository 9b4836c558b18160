import { request } from '#platform/host/http';
import { messageId } from '../proto/message-id';
import type { AnswerName, AnswerOf, Body, Messages, RequestName } from '../proto/messages';
import { ProtoMgr } from '../proto/proto-mgr';
import { ScriptObject } from '../script-object';
import { Http } from './http';

declare module '../fw' {
  namespace FW {
    /** Set by the login screen. */
    let ProtoHttp: ProtoHttp | undefined;
  }
}

/** Outcome of a call: the answer, or the server's error message if there is one. */
type CenterResult<Answer> =
  | { readonly result: true; readonly rsp: Answer }
  | { readonly result: false; readonly rsp: string | undefined };

/**
 * Calls to the center server, which manages the accounts. Features send them through `AppNetwork`, one after another.
 *
 * ```ts
 * FW.ProtoHttp = new ProtoHttp();
 * await FW.ProtoHttp.init(); // after the `protobuf` bundle has loaded
 * ```
 */
export class ProtoHttp extends ScriptObject {
  private readonly protoMgr = ProtoMgr.get();
  private index = 0;

  init(): Promise<boolean> {
    return this.protoMgr.protoCoder.init();
  }

  /** Encodes a request with its envelope. Returns `undefined` if the protocol has no such request. */
  encode<Name extends RequestName>(name: Name, record: Body<Messages[Name]>): Uint8Array | undefined {
    const data = this.protoMgr.encodeDataByName(name, record);
    if (!data) {
      this.error('ProtoHttp encode messageId null: ', name);
      return undefined;
    }
    const envelope = { index: ++this.index, messageId: messageId(name), data, result: true };
    return this.protoMgr.encodeDataByName('CmdMessage', envelope);
  }

  /**
   * Sends a request. Never rejects.
   *
   * @param notify - whether to raise `send` and `receive` on `msgEventProxy` of `FW.Http`
   */
  async post<Name extends RequestName>(
    address: string,
    name: Name,
    record: Body<Messages[Name]>,
    notify = true,
  ): Promise<CenterResult<AnswerOf<Name>>> {
    const bytes = this.encode(name, record);
    if (!bytes) return { result: false, rsp: undefined };
    this.log(address);
    const { maxTime, msgEventProxy } = Http.instance;
    if (notify) msgEventProxy.execute('send', address, record);
    try {
      const response = await request(address, { bytes, timeout: maxTime });
      return this.read(name, new Uint8Array(await response.arrayBuffer()));
    } catch (error) {
      return { result: false, rsp: Http.instance.httpError(error) };
    } finally {
      if (notify) msgEventProxy.execute('receive', address);
    }
  }

  private read<Name extends RequestName>(name: Name, bytes: Uint8Array): CenterResult<AnswerOf<Name>> {
    const envelope = this.protoMgr.decodeDataByName('CmdMessage', bytes);
    if (!envelope) return { result: false, rsp: undefined };
    const { result, data } = envelope;
    if (!result) return { result, rsp: this.protoMgr.protoCoder.decodeBaseType('string', data) as string };
    const answerName = name.replace(/ReqMsg$/, 'RspMsg') as AnswerName<Name>;
    const rsp = this.protoMgr.decodeDataByName(answerName, data);
    return rsp ? { result, rsp } : { result: false, rsp: undefined };
  }
}
