/*
 * Fills a popup with the player's nickname, id and server name, and lets a button open the SDK's
 * customer service. The proxy names the layer class and its component, and the layer reads the
 * data in `init`.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';

/** Shows the data that customer service will ask for, and opens the channel's customer service. */
export class CustomerService extends GameLayerProxy {
  override getUIClass = () => LayerCustomerService;
  override getUrl = () => 'ui://提示/组件_客服';
}

class LayerCustomerService extends GameLayer<CustomerService> {
  override init(): void {
    const { nickname = '', playerId = '' } = DI.CacheMgr.getCmdPlayer() ?? {};
    this.com.tm('text_name').text = nickname;
    this.com.tm('text_id').text = String(playerId);
    this.com.tm('text_server').text = DI.ModelMgr.ModelServer.serverInfo?.name ?? '';
    // The page follows what the channel's SDK reports; `!!` turns a missing answer into false.
    this.com.setSelectedPage('客服', !!DI.SDKMgr.getSDK().hasCustomerService());
    this.com.tm('btn_contact').setClick(() => DI.SDKMgr.openCustomerService());
  }
}
