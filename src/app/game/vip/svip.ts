/*
 * Shows one popup whose only variable part is its icon: `init` resolves the `svipOpen` path from
 * the server's game config through `ResourceMgr` and puts the result on the `icon` child.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { ResourceMgr } from '#engine/resource-mgr';
import { LayerOrder } from '#framework/ui/layer-order';

/** Contact of the priority customer service, for players who have paid the most. */
export class SVip extends GameLayerProxy {
  override getUIClass = () => LayerSVip;
  override getUrl = () => 'ui://超级VIP/组件_超级VIP';
  override getSortOrder = () => LayerOrder.EjectLevelP;
}

class LayerSVip extends GameLayer<SVip> {
  override init(): void {
    const { svipOpen } = DI.ModelMgr.ModelPublicData.serverBackstageData.serverGameConfig;
    this.com.tm('icon').icon = ResourceMgr.handlePath(svipOpen);
  }
}
