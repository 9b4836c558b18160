/*
 * Hands the layer to the shared shop widget, which is told by a key which shop to show. Only
 * closing after a restored connection is handled here.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { shopTables, showShop } from '#app/widgets/trade/show-shop';
import { LayerOrder } from '#framework/ui/layer-order';

/** Shop for the merit that armies earn. */
export class CaptureCityStore extends GameLayerProxy {
  override getUIClass = () => LayerCaptureCityStore;
  override getUrl = () => 'ui://攻城掠地2/组件_攻城掠地2_商城';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerCaptureCityStore extends GameLayer<CaptureCityStore> {
  /**
   * The widget itself names the tables that it needs.
   */
  override readonly tables = shopTables();

  override enter(): void {
    this.listen(DI.Net, 'reconnectOK', this.unload);
    showShop(this, 'gongchengluedi');
  }
}
