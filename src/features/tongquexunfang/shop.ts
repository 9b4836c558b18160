/*
 * Hands the whole shop to the shared `showShop` widget, giving it the shop's key and the names of
 * the components to fill.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { shopTables, showShop } from '#app/widgets/trade/show-shop';

/** Shop for the event's coins. */
export class TongQueXunFangShop extends GamePanelProxy {
  override getUIClass = () => PanelTongQueXunFangShop;
  override getUrl = () => 'ui://铜雀寻芳/组件_铜雀寻芳_兑换商城';
}

class PanelTongQueXunFangShop extends GamePanel<TongQueXunFangShop> {
  /**
   * Taken from the widget's module, so that the panel declares the tables the widget asks for.
   */
  override readonly tables = shopTables();

  override enter(): void {
    showShop(this, 'Tongque', {
      currency: 'icon',
      amount: 'lb_num',
      buy: 'btn_buy',
      gone: '兑换数量到达上限',
      itemParts: {
        item: 'item',
        name: 'lb_name',
        currency: 'icon',
        cost: 'lb_need_money',
        discount: 'lb_discount',
        isDiscounted: 'discount',
        limit: 'lb_period',
        sold: 'lb_limit',
      },
    });
  }
}
