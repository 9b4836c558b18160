import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { showSale } from '#app/widgets/trade/show-sale';
import { LayerOrder } from '#framework/ui/layer-order';
import { ticketPrice } from './tickets';

interface TicketSale {
  /** Id and name of the ticket. */
  refId: number;
  name: string;
  /** Number of tickets that the player can still buy today. -1 for no limit. */
  soldNum: number;
  /** Maximum number of tickets a day. */
  max: number;
}

/** Purchase window for arena tickets. */
export class ArenaShopPurchase extends GameLayerProxy<TicketSale> {
  override getUIClass = () => LayeArenaShopPurchase;
  override getUrl = () => 'ui://聚义厅/组件_聚义厅_商城购买';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayeArenaShopPurchase extends GameLayer<ArenaShopPurchase> {
  override readonly closesForOthers = true;

  override init({ refId, name, soldNum }: TicketSale): void {
    const { com } = this;
    const price = ticketPrice();
    const affordable = Math.floor(DI.ModelMgr.ModelBag.getBagItemNum(price.refId) / price.number);
    const most = soldNum === -1 ? affordable : Math.min(affordable, soldNum);
    const setter = showSale(com, { goods: { refId, number: 1 }, name, price, max: most });
    com.tm('btn_cancel').setClick(this.unload, this);
    com.tm('btn_sure').setClick(() => {
      // The window can still be visible after it was closed: ignores a second tap.
      if (!this.proxy.isLoad) return;
      if (most < 1) DI.showTipFW('资源不足，购买失败');
      else void DI.ModelMgr.ModelPvp.cmdPlatformBuyTicketReqMsg(setter.amount);
      this.unload();
    });
  }
}
