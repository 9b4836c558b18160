import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { CmdPlayerDailyRewardInfoType } from '#app/generated/enums';
import type { CmdPlayerDailyRewardInfo, CmdPlayerSystemEffectInfoRspMsg } from '#app/generated/messages';
import {
  RequestPlayerClientParamSave,
  RequestPlayerDailyRewardInfo,
  RequestPlayerDailyRewardTake,
  RequestPlayerSystemEffectInfo,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { FW } from '#framework/fw';

const titlePackage = '称号';

/** What the server keeps for the player beside his records: his privileges, and small texts of the client. */
export class ModelPlayer extends ModelBehavior {
  declare static readonly instance: ModelPlayer;

  /**
   * Asks what the player's privileges give him, such as "fastOnHookBuyCount". The `number` of the first effect is the
   * amount; without an effect it is 0.
   */
  CmdPlayerSystemEffectInfoReqMsgByKey(key: string): Promise<CmdPlayerSystemEffectInfoRspMsg | undefined> {
    return DI.Net.send(new RequestPlayerSystemEffectInfo({ key }));
  }

  /** When the player last took each of the rewards that he can have once a day. */
  async reqDailyRewardInfo(): Promise<CmdPlayerDailyRewardInfo[] | undefined> {
    const answer = await DI.Net.send(new RequestPlayerDailyRewardInfo());
    return answer?.infos;
  }

  async reqGetDailyReward(type: CmdPlayerDailyRewardInfoType): Promise<CmdPlayerDailyRewardInfo | undefined> {
    const answer = await sendOnce(new RequestPlayerDailyRewardTake({ type }));
    if (!answer) return undefined;
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
    return answer.info ?? undefined;
  }

  /** Keeps a text on the server, so that the player finds it on all his devices. */
  async saveNetStorage(key: string, value: string): Promise<void> {
    await DI.Net.send(new RequestPlayerClientParamSave({ key, value }));
  }

  readNetStorage(key: string, otherwise: string): string {
    return DI.CacheMgr.getCmdPlayerClientParamVO(key)?.value ?? otherwise;
  }

  /** Loads what is needed to show titles over lords and units: some of them move. */
  async loadTitleEffect(): Promise<void> {
    await Promise.all([
      DI.Ref.RefMgrornamentRef.preloadRef(),
      FW.UIPackageMgr.loadByPkgNameAsync(titlePackage),
    ]);
  }

  /** Ends what still goes on for a player who has logged out. */
  logOffReset(): void {
    void this.exit();
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelPlayer: ModelPlayer;
  }
}
