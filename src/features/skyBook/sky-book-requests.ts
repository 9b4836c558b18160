/*
 * Wraps the actions of the sky book in requests to the server. Some go straight through
 * `DI.Net.send`, others through `sendOnce`, and those with a fixed success message through
 * `#sendAndTell`, which builds on `sendOnce`. No state is kept and no answer is applied here, so
 * callers that need the outcome look at whether an answer came back.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { CmdPloyInfo } from '#app/generated/messages';
import {
  RequestAutoBuyStatus,
  RequestPloyAppreciate,
  RequestPloyAppreciateLevelUp,
  RequestPloyAppreciateSpeedUp,
  RequestSkyBookLevelUp,
  RequestSkyBookMagicLevelUp,
  RequestSkyBookMagicStepUp,
  RequestSkyBookMagicUpdatePloy,
  RequestSkyBookPloyLevelUp,
  RequestSkyBookPloyReset,
  RequestSkyBookPloySplit,
  RequestSkyBookPloySplitPreview,
  RequestSkyBookStepUp,
  RequestSkyBookUpdatePloy,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Int64 } from '#framework/proto/int64';
import type { RequestMsg } from '#framework/proto/request-msg';

/** A slot of the book and the stratagem in it. */
type Place = Pick<CmdPloyInfo, 'position' | 'ployUniqueId'>;

/** Requests of the sky book. They return `undefined` if the server refuses them. */
export class SkyBookRequests extends ModelBehavior {
  // ---- Lost chapters

  cmdPloyAppreciateReqMsg(position: number, quality: number) {
    return DI.Net.send(new RequestPloyAppreciate({ position, quality }));
  }

  cmdPloyAppreciateLevelUpReqMsg(costMonsterUniqueId: Int64) {
    // The id names the hero that is consumed by the upgrade.
    return DI.Net.send(new RequestPloyAppreciateLevelUp({ costMonsterUniqueId }));
  }

  cmdSpeedBuyAutoStatusReqMsg(autoBuy: boolean) {
    return DI.Net.send(new RequestAutoBuyStatus({ autoBuy }));
  }

  /**
   * `position` counts slots from 1, and `speedType` is the `type` of the incense row, not its
   * refId.
   */
  cmdPloyAppreciateSpeedUpReqMsg(position: number, speedType: number) {
    return sendOnce(new RequestPloyAppreciateSpeedUp({ position, speedType }));
  }

  // ---- Book and constellation

  cmdSkyBookStepUpReqMsg() {
    return this.#sendAndTell(new RequestSkyBookStepUp(), '天书升阶成功');
  }

  cmdSkyBookLevelUpReqMsg() {
    return this.#sendAndTell(new RequestSkyBookLevelUp(), '天书升级成功');
  }

  cmdSkyBookUpdatePloyReqMsg(ployInfo: readonly Place[]) {
    // The spread gives the request an array of its own; the entries in it are still the caller's
    // objects.
    return this.#sendAndTell(new RequestSkyBookUpdatePloy({ ployInfo: [...ployInfo] }), '奇策装配保存成功');
  }

  /**
   * Returns nothing, unlike its counterpart for the book, so a caller can't wait for the answer.
   */
  CmdSkyBookMagicLevelUpReqMsg(): void {
    void this.#sendAndTell(new RequestSkyBookMagicLevelUp(), '升级成功');
  }

  CmdSkyBookMagicStepUpReqMsg(): void {
    void this.#sendAndTell(new RequestSkyBookMagicStepUp(), '进阶成功');
  }

  CmdSkyBookMagicUpdatePloyReqMsg(ployInfo: readonly Place[]) {
    const request = new RequestSkyBookMagicUpdatePloy({ ployInfo: [...ployInfo] });
    return this.#sendAndTell(request, '奇策装配保存成功');
  }

  // ---- Stratagems

  cmdSkyBookPloyLevelUpReqMsg(ployUniqueId: Int64) {
    // Shows no tip on success; the caller gets the answer and decides what to tell the player.
    return DI.Net.send(new RequestSkyBookPloyLevelUp({ ployUniqueId }));
  }

  cmdSkyBookPloyResetReqMsg(ployUniqueId: Int64) {
    return sendOnce(new RequestSkyBookPloyReset({ ployUniqueId }));
  }

  cmdSkyBookPloySplitPreviewReqMsg(ployUniqueId: Int64) {
    return DI.Net.send(new RequestSkyBookPloySplitPreview({ ployUniqueId }));
  }

  cmdSkyBookPloySplitReqMsg(ployUniqueId: Int64) {
    return sendOnce(new RequestSkyBookPloySplit({ ployUniqueId }));
  }

  /**
   * Shows the tip only once an answer has arrived. A refusal gives `undefined`, which skips the
   * tip and is passed on, and a rejected promise reaches the caller as well. `Answer` is inferred
   * from the request, so each method keeps its own type of answer.
   */
  async #sendAndTell<Answer>(
    request: RequestMsg<unknown, Answer>,
    done: string,
  ): Promise<Answer | undefined> {
    const answer = await sendOnce(request);
    if (answer) DI.showTipFW(done);
    return answer;
  }
}
