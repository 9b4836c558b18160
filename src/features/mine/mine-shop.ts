/*
 * Opens the mine's shop by handing its layout to the shared shop widget, which does the drawing
 * and selling.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { shopTables, showShop } from '#app/widgets/trade/show-shop';
import { LayerOrder } from '#framework/ui/layer-order';

/** Sells gems for the mine's coins. */
export class MineShop extends GameLayerProxy {
  override getUIClass = () => LayerMineShop;
  override getUrl = () => 'ui://宝石矿场/组件_宝石矿场_商城';
  // Stays below the dialog that asks for the amount.
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/**
 * Tells showShop what the parts are called in this layout. Renaming a part in the layout means
 * changing its name here too.
 */
const parts = {
  currency: 'coin',
  amount: 'text_subMoney',
  buy: 'btn_oclick',
  itemParts: {
    item: 'com_icon',
    name: 'text_item',
    currency: 'coin',
    cost: 'text_money',
    limit: 'lb_limit_name',
    sold: 'text_count',
    isSoldOut: '售罄',
  },
};

class LayerMineShop extends GameLayer<MineShop> {
  override readonly tables = shopTables();
  override readonly closesForOthers = true;

  override enter(): void {
    showShop(this, 'mine', parts);
  }
}
