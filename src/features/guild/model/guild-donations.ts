/*
 * Loads the donation state, sends donations and claims their rewards. A donation goes through
 * `change`, so open screens reload the guild and its members once the server accepts it, while a
 * claim dispatches no refresh event from here.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { CmdGuildDonateInfoRspMsg } from '#app/generated/messages';
import {
  RequestGuildDonate,
  RequestGuildDonateInfo,
  RequestGuildDonateTakeReward,
} from '#app/generated/requests';
import { claimOnce } from '#app/net/claim-once';
import type { Int64 } from '#framework/proto/int64';
import { change } from './changes';

/** Donations to the guild, and their rewards. */
export class GuildDonations extends ModelBehavior {
  CmdGuildDonateInfoReqMsg(): Promise<CmdGuildDonateInfoRspMsg | undefined> {
    return DI.Net.send(new RequestGuildDonateInfo());
  }

  /** @param refId - the kind of donation, a row of `guildContributionRef` */
  async CmdGuildDonateReqMsg(guildId: Int64, refId: number): Promise<boolean> {
    const isDone = await change(new RequestGuildDonate({ guildId, refId }));
    // `change` returns only a boolean, so the goods to show come from the table row of this kind
    // of donation, not from the server's answer.
    const reward = DI.Ref.RefMgrguildContributionRef.getRef('refId', refId)?.reward;
    if (isDone) DI.CtrlMgr.CtrlTip.showRewardGet(reward);
    return isDone;
  }

  /** @param reward - rows of `guildDonateRewardRef` */
  async CmdGuildDonateTakeRewardReqMsg(reward: number[]): Promise<boolean> {
    const answer = await claimOnce(new RequestGuildDonateTakeReward({ reward }));
    DI.CtrlMgr.CtrlTip.showRewardGet(answer?.cmdGoodsList?.tlCmdGoods);
    return !!answer;
  }
}
