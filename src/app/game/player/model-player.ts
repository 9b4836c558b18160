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

/** The player's privileges, daily rewards, and texts that the client stores on the server. */
export class ModelPlayer extends ModelBehavior {
  declare static readonly instance: ModelPlayer;

  /**
   * Requests the value of a privilege, such as "fastOnHookBuyCount": the `number` of the first effect, or 0 without
   * one.
   */
  CmdPlayerSystemEffectInfoReqMsgByKey(key: string): Promise<CmdPlayerSystemEffectInfoRspMsg | undefined> {
    return DI.Net.send(new RequestPlayerSystemEffectInfo({ key }));
  }

  /** Requests when the player last claimed each daily reward. */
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

  /** Stores a text on the server, for all of the player's devices. */
  async saveNetStorage(key: string, value: string): Promise<void> {
    await DI.Net.send(new RequestPlayerClientParamSave({ key, value }));
  }

  readNetStorage(key: string, otherwise: string): string {
    return DI.CacheMgr.getCmdPlayerClientParamVO(key)?.value ?? otherwise;
  }

  /** Loads the data for titles above lords and units, some of which are animated. */
  async loadTitleEffect(): Promise<void> {
    await Promise.all([
      DI.Ref.RefMgrornamentRef.preloadRef(),
      FW.UIPackageMgr.loadByPkgNameAsync(titlePackage),
    ]);
  }

  /** Resets the model after a logout. */
  logOffReset(): void {
    void this.exit();
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelPlayer: ModelPlayer;
  }
}
