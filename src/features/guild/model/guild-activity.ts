import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { CmdGuildActiveInfoRspMsg } from '#app/generated/messages';
import {
  RequestGuildActiveInfo,
  RequestGuildActiveLevelUp,
  RequestGuildTaskTakeReward,
} from '#app/generated/requests';
import { claimOnce } from '#app/net/claim-once';
import { sendOnce } from '#app/net/send-once';

/** The player's activity level in the guild, and the tasks that raise it. */
export class GuildActivity extends ModelBehavior {
  // Hero bonuses need this table.
  override readonly tables = ['guildActiveRef'] as const;

  CmdGuildActiveInfoReqMsg(): Promise<CmdGuildActiveInfoRspMsg | undefined> {
    return DI.Net.send(new RequestGuildActiveInfo());
  }

  async CmdGuildActiveLevelUpReqMsg(): Promise<boolean> {
    const answer = await sendOnce(new RequestGuildActiveLevelUp());
    DI.CtrlMgr.CtrlTip.showRewardGet(answer?.rewards?.tlCmdGoods);
    return !!answer;
  }

  /** @param refId - the task, a row of `guildTaskRef` */
  async CmdGuildTaskTakeRewardReqMsg(refId: number): Promise<boolean> {
    const answer = await claimOnce(new RequestGuildTaskTakeReward({ refId }));
    DI.CtrlMgr.CtrlTip.showRewardGet(answer?.reward?.tlCmdGoods);
    return !!answer;
  }
}
