/*
 * Shows the reward and the price of the pass, and starts the payment on a tap. The tap doesn't
 * close the layer: it unloads when a payment message or a restored connection is announced.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import { showGoods } from '#app/widgets/goods/show-goods';
import { priceText } from '#app/widgets/offers/price';
import { LayerOrder } from '#framework/ui/layer-order';
import { List } from '#platform/ui/list';

/** Sells the pass for the current week. */
export class CaptureCityBattlePassBuy extends GameLayerProxy {
  override getUIClass = () => LayerCaptureCityBattlePassBuy;
  override getUrl = () => 'ui://攻城掠地2/组件_攻城掠地2_攻城战令_购买战令';
  override getSortOrder = () => LayerOrder.OneLevel;
}

class LayerCaptureCityBattlePassBuy extends GameLayer<CaptureCityBattlePassBuy> {
  override readonly tables = ['rechargeTypeRef_3001', 'payChannelRef'] as const;
  override readonly closesForOthers = true;

  override init(): void {
    // Only the first row of the table is sold. The table must have one, or reading its reward
    // throws.
    const [pass] = DI.Ref.RefMgrrechargeTypeRef_3001.getRefAll();
    showGoods(this.com.tm('list', List), pass.reward);
    const key = this.com.tm('btn_buy');
    key.title = priceText(pass.goodsId);
    key.setClick(() => DI.ModelMgr.ModelRechargeFund.cmdBuy(RechargeType.cityPoint, pass));
  }

  override enter(): void {
    // Nothing here checks which product was paid for.
    this.listen(DI.Net, 'CmdPayBC', this.unload);
    this.listen(DI.Net, 'reconnectOK', this.unload);
  }
}
