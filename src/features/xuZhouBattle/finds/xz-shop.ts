/*
 * Sells goods in two modes, set by the first init parameter. For an event on the map, loading
 * fetches the shop's list and keeps the items that the event names. For a merchant, loading itself
 * calls a new one for a token, so it happens only on entering and on a tap for the next. Both
 * modes fill the same list, and a purchase names the shop that belongs to the mode.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdShopVO } from '#app/generated/messages';
import { RequestXuzhouBattleShopYunYou } from '#app/generated/requests';
import type { Goods } from '#app/ref/row-shapes';
import { listedItems, type ShopItem } from '#app/widgets/trade/shop-item';
import { showShopItem } from '#app/widgets/trade/show-shop-item';
import { whenBought } from '#app/widgets/trade/when-bought';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { amountOf } from '../map-keys';
import type { MapEvent } from '../model-xu-zhoubattle';
import { encounterShop, merchantShop } from '../run-rules';

/** Pages of the panel. */
export enum Seller {
  merchant,
  encounter,
}

/**
 * Shop of a travelling merchant, who costs a token and sells one item, or of an event on the map, which sells
 * everything it offers.
 */
export class XZshop extends GameLayerProxy<[seller: Seller, info: MapEvent]> {
  override getUIClass = () => LayerXZshop;
  override getUrl = () => 'ui://徐州之战/组件_徐州之战_云游商人';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/**
 * Child paths that showShopItem fills in a cell. Currency and cost both sit inside the buy button.
 */
const namesInCart = { name: 'lb_name', currency: 'btn_buy.icon', cost: 'btn_buy.title' };

class LayerXZshop extends GameLayer<XZshop> {
  override readonly closesForOthers = true;
  override readonly tables = ['shopRef', 'xuzhouBattleConfigRef'] as const;

  override init([seller]: [Seller, MapEvent]): void {
    this.com.setSelectedIndex('商城', seller);
    this.com.tm('list', List).initVirtualList(this, this.showWare);
    this.com.tm('btn_next').setClick(this.meetNext, this);
  }

  override enter(): void {
    // Loading again after a merchant's sale would spend another token on a new merchant, so the
    // layer closes instead.
    whenBought(this, () => (this.isEncounter ? this.load() : this.unload()));
    void this.askOnce(() => this.load());
  }

  private get isEncounter(): boolean {
    return this.proxy.initParams[0] === Seller.encounter;
  }

  private async load(): Promise<void> {
    const wares = await (this.isEncounter ? this.loadShopItems() : askMerchant());
    // The layer may have been closed while the wares were being fetched.
    if (!this.isValid) return;
    this.com.tm('list', List).update(listedItems(wares));
  }

  private async loadShopItems(): Promise<CmdShopVO[]> {
    const answer = await DI.ModelMgr.ModelShop.requestCmdShopList(encounterShop);
    const offered = this.proxy.initParams[1].eventInfo?.refId ?? [];
    // A missing answer gives an empty list, and so does an event without ids.
    return answer?.shops.filter(({ id }) => offered.includes(id)) ?? [];
  }

  private showWare(_index: number, cell: Component, ware: ShopItem): void {
    showShopItem(cell, ware, namesInCart);
    cell.setSelectedIndex('vip限制', 0);
    if (this.isEncounter) cell.setSelectedPage('限购', false);
    const { shopRefId, id, sellOut } = ware.cmdShopVO;
    // The same choice of shop as in loading: a purchase must name the shop that the ware came
    // from.
    const shop = this.isEncounter ? encounterShop : merchantShop;
    cell.tm('btn_buy').setClick(() => {
      const { ModelGameCopyExpedition, ModelXuZhoubattle } = DI.ModelMgr;
      if (sellOut) {
        DI.showTipFW('已售完!');
        return;
      }
      const showGoods = (goods: readonly Goods[]) => DI.showTip(ModelXuZhoubattle.getRewardTip(goods));
      // The list shows only after the next answer that an item is sold out.
      void this.decideOnce(() =>
        ModelGameCopyExpedition.CmdShopPurchaseReqMsg(shop, shopRefId, 1, id, showGoods),
      );
    });
  }

  /** Each merchant costs a token, so a double tap must not call two. */
  private meetNext(): void {
    // Checked before asking, so that no request goes out without a token. With none left, the
    // layer closes and a tip tells why.
    if (amountOf(DI.ModelMgr.ModelXuZhoubattle.shopRefId)) {
      void this.askOnce(() => this.load());
    } else {
      this.unload();
      DI.showTipFW('已无其他云浮商人');
    }
  }
}

/** Calls another merchant for a token. */
async function askMerchant(): Promise<CmdShopVO[]> {
  const answer = await DI.Net.send(new RequestXuzhouBattleShopYunYou({ number: 1 }));
  // Of the shops in the answer, only those whose id is in index are kept. A failed request leaves
  // the list empty.
  return answer?.shops.filter(({ id }) => answer.index.includes(id)) ?? [];
}
