/*
 * Shows the items of one or more shops in a single list, with the player's amount of the currency
 * they cost. `init` turns the keys into label rows, and `load` requests the items by the ids of
 * those rows, so `init` must come first. `load` runs again after a purchase, on a refresh event
 * and at the reset time named in the last answer. A click hands the item to `buyEarnedItem`,
 * together with whether it is locked.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { ShopLimitTipType } from '#app/enum/shop';
import { goodsTables } from '#app/ref/goods-ranges';
import type { ShopLabelRow, ShopRow } from '#app/ref/rows/shop';
import { ViewGoodsItem } from '#app/widgets/goods/view-goods-item';
import { refreshAt } from '#app/widgets/refresh-at';
import { buyEarnedItem, lockText } from '#app/widgets/trade/earned-item';
import { listedItems, type ShopTableItem } from '#app/widgets/trade/shop-item';
import { showShopItem } from '#app/widgets/trade/show-shop-item';
import { whenBought } from '#app/widgets/trade/when-bought';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/**
 * Shop of a feature with a currency of its own. Opens with the `key` of a `shopLabelRef` row, or with several keys:
 * their items then share one list.
 */
export class GameCopyExpeditionShop extends GameLayerProxy<string | readonly string[]> {
  override getUIClass = () => LayerGameCopyExpeditionShop;
  override getUrl = () => 'ui://战役/组件_战役_商城';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** Hints about the next restock, by the name of the shop. */
const ShopRefreshTipType: Readonly<Record<string, string | undefined>> = { 聚义: '本商城每周一重置' };

/**
 * The shared title is used when both of these are open. One of them alone keeps its own name.
 */
const xuzhouShops = ['xuzhouBattleQiyu', 'xuzhouBattleYunYou'];

const namesOnStall = {
  name: 'lb_name',
  currency: 'icon_cost',
  cost: 'lb_cost',
  discount: 'lb_discount',
  limit: 'lb_limitType',
  sold: 'lb_limit',
};

class LayerGameCopyExpeditionShop extends GameLayer<GameCopyExpeditionShop> {
  override readonly tables = ['shopRef', 'shopLabelRef', 'playerResRef', ...goodsTables()] as const;
  override readonly closesForOthers = true;

  private shopLabelRef!: readonly ShopLabelRow[];
  /** First item of the last list. The header shows how much of its currency the player has. */
  private firstShopRef: ShopRow | undefined;

  override init(keys: string | readonly string[]): void {
    const { com } = this;
    // A single key becomes a list of one, and a list stays as it is, so the rest handles one case.
    const opened = [keys].flat();
    // Each key must have a row in `shopLabelRef`, since the name and the ids are read from the
    // rows unchecked.
    this.shopLabelRef = opened.map(key => DI.Ref.RefMgrshopLabelRef.getRef('key', key)!);
    const [{ name }] = this.shopLabelRef;
    com.tm('title').text = FW.G_W(xuzhouShops.every(key => opened.includes(key)) ? '徐州商城' : name);
    com.tm('lb_reset').text = FW.G_W(ShopRefreshTipType[name] ?? '');
    com.tm('list', List).initVirtualList(this, this.showShopItem, this.onClickItem);
    // No item is known yet, so this shows 0 without an icon until the first answer arrives.
    this.showMoney();
  }

  override enter(): void {
    whenBought(this, () => this.load());
    this.listen(DI.DIEvent, DIEventType.EXPEDITION_SHOP_REFRESH, this.load);
    void this.load();
  }

  override release(): void {
    // Tells listeners elsewhere that the shop has closed, so that they can update what purchases
    // may have changed.
    DI.DIEvent.dispatchEvent(DIEventType.SHOP_CLOSE_CALL_REFRESH);
  }

  private async load(): Promise<void> {
    const answer = await DI.ModelMgr.ModelShop.requestCmdShopList(this.shopLabelRef.map(({ id }) => id));
    // The screen may have been closed while the request was under way, and its components must not
    // be touched then.
    if (!answer || !this.isEnter) return;
    const wares = listedItems(answer.shops);
    // An empty list keeps the item known before, so the header still has a currency whose amount
    // it can show.
    this.firstShopRef = wares[0]?.refShop ?? this.firstShopRef;
    this.com.tm('list', List).update(wares);
    this.showMoney();
    // Has to follow `showMoney`, which would set the icon of the remembered currency again.
    if (!wares.length) this.com.tm('icon_money').icon = '';
    // Loads again at the reset, and that answer brings the time of the next one, so an open shop
    // keeps restocking.
    refreshAt(this, [answer.nextResetTime], () => this.load());
  }

  private showMoney(): void {
    const { ModelBag } = DI.ModelMgr;
    // The first price of the first item stands for the whole list, even if several shops share it.
    const currency = this.firstShopRef?.price[0].refId;
    if (currency) ModelBag.setResIcon(this.com.tm('icon_money'), currency, false);
    else this.com.tm('icon_money').icon = '';
    this.com.tm('lb_money').text = currency ? BigNum.shortNumNew(ModelBag.getBagItemNum(currency)) : '0';
  }

  private showShopItem(_index: number, cell: Component, ware: ShopTableItem): void {
    showShopItem(cell, ware, namesOnStall);
    // The hint is looked up by a built key, so a `buyType` of 1 reads `type1`. A type without a
    // hint leaves the label empty.
    cell.tm('lb_limitType').text = FW.G_W(ShopLimitTipType[`type${ware.refShop.buyType}`] ?? '');
    const lock = lockText(ware.refShop);
    cell.setSelectedPage('解锁', !lock);
    cell.tm('lb_lock').text = lock ?? '';
    // A tap anywhere on a locked item says that it is locked.
    cell.tm('com_item', ViewGoodsItem).showTips = !lock;
  }

  private onClickItem(_index: number, _cell: Component, ware: ShopTableItem): void {
    // The lock is worked out anew at the click, not taken from when the row was drawn.
    buyEarnedItem(ware, !!lockText(ware.refShop));
  }
}
