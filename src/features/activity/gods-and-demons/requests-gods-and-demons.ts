/*
 * Asks the server for the state of the event and claims its gift. Each answer about the state is
 * also kept in `cmdGodDemonInfo` until `exit`, but the methods here return the fresh answer and do
 * not read the kept one.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { GodDemonState } from '#app/generated/enums';
import type { CmdRechargeGodDemonInfoRspMsg, CmdRechargeGodDemonRewardRspMsg } from '#app/generated/messages';
import { RequestRechargeGodDemonInfo, RequestRechargeGodDemonReward } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';

/** Requests of the gods and demons event, which gives a gift for any payment. */
export class GodDemonRequests extends ModelBehavior {
  cmdGodDemonInfo: CmdRechargeGodDemonInfoRspMsg | undefined;

  override async exit(): Promise<void> {
    await super.exit();
    this.cmdGodDemonInfo = undefined;
  }

  async cmdRechargeGodDemonInfo(
    callback?: (answer: CmdRechargeGodDemonInfoRspMsg | undefined) => void,
  ): Promise<CmdRechargeGodDemonInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestRechargeGodDemonInfo());
    // A failed request keeps the last answer, although the callback and the caller then get
    // undefined.
    if (answer) this.cmdGodDemonInfo = answer;
    callback?.(answer);
    return answer;
  }

  async getGodDemonIsReceived(): Promise<boolean> {
    const answer = await this.cmdRechargeGodDemonInfo();
    // Also false if the request failed, so false does not prove that the gift is still unclaimed.
    return answer?.state === GodDemonState.RECEIVED;
  }

  /** Claims the gift. The caller shows the reward. */
  cmdRechargeGodDemonReward(): Promise<CmdRechargeGodDemonRewardRspMsg | undefined> {
    return sendOnce(new RequestRechargeGodDemonReward());
  }
}
