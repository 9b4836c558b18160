/*
 * Sells goods for the trial tower's currencies in two tabs, with wares locked until the player has
 * enough stars. Choosing a tab sets the current label and requests its list; the answer fills the
 * wares, the currencies and the time of the next reload. Purchases, shop events, a new day and the
 * reset all go through the same load, so the screen always shows the server's latest list for the
 * current tab.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdShopListRspMsg } from '#app/generated/messages';
import { goodsTables } from '#app/ref/goods-ranges';
import type { ShopLabelRow } from '#app/ref/rows/shop';
import { refreshAt } from '#app/widgets/refresh-at';
import { buyEarnedItem, showEarnedItem } from '#app/widgets/trade/earned-item';
import { listedItems, type ShopTableItem } from '#app/widgets/trade/shop-item';
import { whenBought } from '#app/widgets/trade/when-bought';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Shop of the trial tower. Stars unlock its items. */
export class TowerShop extends GameLayerProxy {
  override getUIClass = () => LayerTowerShop;
  override getUrl = () => 'ui://试炼塔/组件_试练塔_商城';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/**
 * The position is the number of the tab, which also selects its button and the page of com_bar.
 */
const keysOfTabs = ['trialTower1', 'trialTower2'];

/** Text about the next reset, by shop name. */
const ShopRefreshTipType: Readonly<Record<string, string | undefined>> = {
  试炼兑换: '本商城每周一重置',
  星辉兑换: '本商城每周一重置',
};

class LayerTowerShop extends GameLayer<TowerShop> {
  override readonly tables = ['shopRef', 'shopLabelRef', 'playerResRef', ...goodsTables()] as const;
  override readonly closesForOthers = true;

  /**
   * Set by turnTo before it loads; load and show rely on it.
   */
  private label!: ShopLabelRow;

  override init(): void {
    const { com } = this;
    com.tm('list_mid', List).initVirtualList(this, this.showShopItem, this.onClickItem);
    // Runs for tabs 0 and 1, and binds btn_tpye0 and btn_tpye1.
    for (const tab of keysOfTabs.keys()) com.tm(`btn_tpye${tab}`).setClick(() => this.turnTo(tab));
  }

  override enter(): void {
    whenBought(this, () => this.load());
    this.listen(DI.DIEvent, DIEventType.EXPEDITION_SHOP_REFRESH, this.load);
    // Some limits are reset daily.
    this.whenDayBegins(this.load);
    this.turnTo(0);
  }

  private turnTo(tab: number): void {
    this.label = DI.Ref.RefMgrshopLabelRef.getRef('key', keysOfTabs[tab])!;
    this.com.tm('com_bar').setSelectedIndex('标签', tab);
    void this.load();
  }

  /**
   * Remembers the label before waiting. If the player changes tabs meanwhile, the late answer for
   * the old tab is dropped instead of filling the new one; so is an answer after the screen has
   * closed.
   */
  private async load(): Promise<void> {
    const { label } = this;
    const answer = await DI.ModelMgr.ModelShop.requestCmdShopList(label.id);
    if (answer && this.isEnter && label === this.label) this.show(answer);
  }

  private show({ shops, nextResetTime }: CmdShopListRspMsg): void {
    const { com, label } = this;
    const wares = listedItems(shops);
    com.tm('list_mid', List).update(wares);
    // A shop whose name has no entry gets an empty tip.
    com.tm('lb_refresh_tip').text = FW.G_W(ShopRefreshTipType[label.name] ?? '');

    // A set keeps the order of insertion, so the main currency is that of the first ware and the
    // second is the next different one. Only the first price of each ware counts.
    const currencies = new Set(wares.map(({ refShop }) => refShop.price[0].refId));
    const [main, second] = currencies;
    this.showMoney('', main);
    this.showMoney('2', second);
    com.setSelectedPage('resType', currencies.size > 1);

    // Loads again when the server's reset time comes, which also brings the time of the following
    // reset.
    refreshAt(this, [nextResetTime], () => this.load());
  }

  private showMoney(place: '' | '2', refId: number | undefined): void {
    // A tab with one currency has no second, and an empty shop has neither.
    if (!refId) return;
    const { ModelBag } = DI.ModelMgr;
    ModelBag.setResIcon(this.com.tm(`loader_icon${place}`), refId, false);
    this.com.tm(`lb_money${place}`).text = BigNum.shortNumNew(ModelBag.getBagItemNum(refId));
  }

  private showShopItem(_index: number, cell: Component, ware: ShopTableItem): void {
    // For a parameter of 15 the text reads 试练塔15星解锁.
    const need = `${FW.G_W('试练塔')}${ware.refShop.parameter}${FW.G_W('星解锁')}`;
    showEarnedItem(cell, ware, isLocked(ware), need);
  }

  private onClickItem(_index: number, _cell: Component, ware: ShopTableItem): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    // Locked wares are passed on too, so that a tap on one explains itself with a tip.
    buyEarnedItem(ware, isLocked(ware));
  }
}

/**
 * Having exactly the needed number is enough: 15 stars open a ware that needs 15 but not one that
 * needs 16. A ware without a parameter needs 0 and is open to everyone.
 */
const isLocked = ({ refShop }: ShopTableItem): boolean =>
  DI.ModelMgr.ModelTowerS.getMyStar() < Number(refShop.parameter ?? 0);
