import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';

/** Shares the game with friends. The server counts players who come through the link as invited. */
export class ModelShareGift extends ModelBehavior {
  declare static readonly instance: ModelShareGift;

  /** Returns whether the game was shared. Always true in internal builds, which have no channel. */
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
