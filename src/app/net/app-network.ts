import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import type { AnswerOf, Body, Messages, RequestName } from '#framework/proto/messages';
import { ScriptObject } from '#framework/script-object';
import { TaskQueue } from '#framework/task-queue';
import { guarded } from '#platform/guarded';

const noResult = { result: false, rsp: undefined } as const;

/**
 * HTTP requests to the center server, one at a time, each behind a loading mask.
 *
 * ```ts
 * const answer = await AppNetwork.instance.sendHttp('CmdUserLoginReqMsg', { cmdUser });
 * if (answer) …
 * ```
 */
export class AppNetwork extends ScriptObject {
  static readonly instance = new AppNetwork();

  private readonly queue = new TaskQueue();

  /**
   * Sends a request. Resolves to the answer, or to `undefined` if it failed; never rejects.
   *
   * @param failure - gets the server's reason for a refusal or the network error, if there is a text
   * @param caller - if it is destroyed meanwhile, neither callback is called
   */
  sendHttp<Name extends RequestName>(
    name: Name,
    record: Body<Messages[Name]>,
    success?: (answer: AnswerOf<Name>) => void,
    failure?: (reason: string | undefined) => void,
    caller?: ScriptObject,
  ): Promise<AnswerOf<Name> | undefined> {
    // Log only the name: the record may contain credentials.
    this.log('=== sendHttp: ', name);
    const isGone = () => caller?.destroyed || caller?.destroying;
    return this.queue.queue(this, async () => {
      if (isGone()) return undefined;
      FW.showLoading(name);
      const address = DI.ModelMgr.ModelPublicData.serverBackstageData.getCenterUrl();
      const { result, rsp } = (await FW.ProtoHttp?.post(address, name, record)) ?? noResult;
      if (!result) this.error('sendHttp', name, rsp);
      if (!isGone()) guarded(() => (result ? success?.call(caller, rsp) : failure?.call(caller, rsp)));
      FW.removeLoading(name);
      return result && !isGone() ? rsp : undefined;
    });
  }
}
