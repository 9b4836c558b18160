import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { CmdGuildActiveInfoRspMsg } from '#app/generated/messages';
import {
  RequestGuildActiveInfo,
  RequestGuildActiveLevelUp,
  RequestGuildTaskTakeReward,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';

/** How busy the player is for his guild. */
export class GuildActivity extends ModelBehavior {
  // Heroes gain from it.
  override readonly tables = ['guildActiveRef'] as const;

  CmdGuildActiveInfoReqMsg(): Promise<CmdGuildActiveInfoRspMsg | undefined> {
    return DI.Net.send(new RequestGuildActiveInfo());
  }

  async CmdGuildActiveLevelUpReqMsg(): Promise<boolean> {
    const answer = await sendOnce(new RequestGuildActiveLevelUp());
    DI.CtrlMgr.CtrlTip.showRewardGet(answer?.rewards?.tlCmdGoods);
    return !!answer;
  }

  /** @param refId - a row of `guildTaskRef` */
  async CmdGuildTaskTakeRewardReqMsg(refId: number): Promise<boolean> {
    const answer = await sendOnce(new RequestGuildTaskTakeReward({ refId }));
    DI.CtrlMgr.CtrlTip.showRewardGet(answer?.reward?.tlCmdGoods);
    return !!answer;
  }
}
