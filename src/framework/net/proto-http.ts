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

/** What became of a call: the answer, or a text that says why there is none, if anybody knows. */
type CenterResult<Answer> =
  | { readonly result: true; readonly rsp: Answer }
  | { readonly result: false; readonly rsp: string | undefined };

/**
 * Calls to the center server, which knows the accounts. Features make them through `AppNetwork`, one after another.
 *
 * ```ts
 * FW.ProtoHttp = new ProtoHttp();
 * await FW.ProtoHttp.init(); // once the `protobuf` bundle is there
 * ```
 */
export class ProtoHttp extends ScriptObject {
  private readonly protoMgr = ProtoMgr.get();
  private index = 0;

  init(): Promise<boolean> {
    return this.protoMgr.protoCoder.init();
  }

  /** The bytes of a request in its envelope; nothing for one that does not exist. */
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
   * Makes a call. It never fails.
   *
   * @param notify - whether `msgEventProxy` of `FW.Http` tells of it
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
