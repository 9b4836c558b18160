import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';

/** Lets the player send the game to his friends. Whoever comes by that is counted as his guest. */
export class ModelShareGift extends ModelBehavior {
  declare static readonly instance: ModelShareGift;

  /** Gives whether the game was shared. In a build without a channel it counts as done. */
  shareAppMessage(): boolean {
    const { ModelPublicData, ModelServer } = DI.ModelMgr;
    if (ModelPublicData.versionData.isNeiWang()) {
      this.log('内网默认分享成功');
      return true;
    }
    const sharePlayerId = DI.CacheMgr.getCmdPlayer()?.playerId ?? 0;
    return DI.SDKMgr.getSDK().shareAppMessage({ sharePlayerId, serverId: ModelServer.serverId });
  }
}
