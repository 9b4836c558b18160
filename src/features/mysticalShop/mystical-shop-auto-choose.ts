/*
 * Loads the player's saved choice for one shop, then lists the shop's wares with a toggle for each
 * and sends the resulting set of ids when the player confirms. The set `chosen` is the state that
 * everything shares: the answer fills it, rows read it when drawn, and toggles change it. It must
 * be filled before the list is updated, or saved wares would appear unticked. Nothing reaches the
 * server until `btn_sure` is clicked, so closing the window earlier drops the changes.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { goodsTables } from '#app/ref/goods-ranges';
import type { ShopRow } from '#app/ref/rows/shop';
import { ViewGoodsItem } from '#app/widgets/goods/view-goods-item';
import { priceOf } from '#app/widgets/trade/shop-item';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { Toggle } from '#platform/ui/toggle';

interface AutoChooseParams {
  /** `id` in `shopLabelRef`. */
  shopId: number;
}

/** Lets the player choose goods that a shop buys automatically when they are offered. */
export class MysticalShopAutoChoose extends GameLayerProxy<AutoChooseParams> {
  override getUIClass = () => LayerMysticalShopAutoChoose;
  override getUrl = () => 'ui://神秘商店/组件_神秘商店_自动购买列表';
}

class LayerMysticalShopAutoChoose extends GameLayer<MysticalShopAutoChoose> {
  override readonly tables = ['shopRef', ...goodsTables()] as const;
  override readonly closesForOthers = true;

  /**
   * Holds `shopRefId` values. As a set it ignores an id added twice, and it keeps choices for rows
   * that are not on screen.
   */
  private readonly chosen = new Set<number>();

  override init({ shopId }: AutoChooseParams): void {
    const { ModelMysticalShop } = DI.ModelMgr;
    this.com.tm('list', List).initVirtualList(this, this.showShopItem);
    this.com.tm('btn_record').setClick(() => DI.CtrlMgr.CtrlMysticalShop!.MysticalShopRecord.load());
    const sure = this.com.tm('btn_sure');
    // Sends the complete choice, not the difference: with 3 and 7 saved, unticking 3 sends `[7]`.
    sure.setClick(() => ModelMysticalShop.CmdShopBuyAutoSelectReqMsg(shopId, [...this.chosen]));
    // Disabled until the saved choice has loaded, since confirming would clear it.
    sure.enabled = false;
    // The shop window listens for the same event to reload its goods, so one event closes this
    // window and updates the marks there.
    this.listen(DI.DIEvent, DIEventType.SHOP_AUTO_CHOOSE, this.unload);
    void this.load(shopId);
  }

  private async load(shopId: number): Promise<void> {
    const answer = await DI.ModelMgr.ModelMysticalShop.CmdShopBuyAutoListReqMsg(shopId);
    // Without an answer the button stays disabled and the list empty. The window may also have
    // gone while the request was pending, hence the second check.
    if (!answer || !this.isValid) return;
    for (const id of answer.refIdList) this.chosen.add(id);
    // Values match the keys by position: rows whose `shopType` is this shop, with `canBuy` 0 and
    // `buyAuto` 1.
    const wares = DI.Ref.RefMgrshopRef.getTlRef(['shopType', 'canBuy', 'buyAuto'], shopId, 0, 1);
    this.com.tm('list', List).update(wares);
    this.com.tm('btn_sure').enabled = true;
  }

  private showShopItem(_index: number, row: Component, refShop: ShopRow): void {
    const { shopRefId, name, item, discount } = refShop;
    // Only the first entry of `item` is shown, so a row needs at least one.
    const [{ refId, number }] = item;
    // These wares come from the table and not from a server's offer, so `priceOf` gets a
    // stand-alone entry: nothing sold yet, with the discount of the row itself.
    const price = priceOf({ refShop, cmdShopVO: { shopRefId, discount, soldNum: 0, sellOut: false } });
    row.tm('com_item', ViewGoodsItem).updateByRefId(refId, number);
    row.tm('lb_name').text = FW.G_W(name);
    DI.ModelMgr.ModelBag.setResIcon(row.tm('icon_cost'), price.refId, false);
    row.tm('lb_cost').text = BigNum.shortNum(price.number);
    const toggle = row.tm('tg', Toggle);
    // A virtual list reuses its row components for other wares, so both the tick and the handler
    // must be set again at each drawing.
    toggle.selected = this.chosen.has(shopRefId);
    toggle.setClick(() => {
      if (toggle.selected) this.chosen.add(shopRefId);
      else this.chosen.delete(shopRefId);
    });
  }
}
