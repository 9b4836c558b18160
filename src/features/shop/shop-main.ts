/*
 * Shows two rows of shops, with one sign per shop and one tab per row, and runs the selected shop
 * as a tab of the proxy. `group` holds the current row and `chosen` the last shop of each row.
 * Opening, reloading and tapping change these two fields first and then call `showShop`, which
 * redraws both lists from them and switches the tab.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { ShopPage2 } from '#app/enum/shop';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { type ShopPage, ShopPage1, shopGroups, shopPages } from './shop-pages';

interface ShopMainParams {
  /** Shop to open first. Default: the first one. */
  toPage?: ShopPage2;
}

/** The street of shops: a tab for each shop, in two rows. */
export class ShopMain extends GameLayerProxy<ShopMainParams> {
  override getUIClass = () => LayerShopMain;
  override getUrl = () => 'ui://商店/组件_商城_主界面';
  override getSortOrder = () => LayerOrder.TowLevel;
}

class LayerShopMain extends GameLayer<ShopMain> {
  override readonly closesForOthers = true;

  private group = ShopPage1.JiChu;
  /** Last selected shop of each row. */
  private readonly chosen = {
    [ShopPage1.JiChu]: ShopPage2.DaoJu,
    [ShopPage1.JiFen]: ShopPage2.JingJi,
  };

  override init({ toPage }: ShopMainParams): void {
    this.com.tm('com_shopBtnList.list', List).init(this, this.showSign, this.openShop);
    this.com.tm('com_tabBtnList.list', List).init(this, this.showGroup, this.openGroup);
    // Registers the tab classes before `open`, whose `switchTab` refers to one of them.
    for (const { tabClass } of shopPages) this.proxy.addTab(tabClass);
    this.open(toPage);
  }

  /**
   * A reload without `toPage` goes to the default shop, not to the one shown last, but the other
   * row keeps its choice.
   */
  override onReload({ toPage }: ShopMainParams): void {
    this.open(toPage);
  }

  private open(toPage = ShopPage2.DaoJu): void {
    // The enum value serves as the array index, so this needs the values of `ShopPage2` to run
    // from 0 without gaps.
    const { shopPage1 } = shopPages[toPage];
    this.group = shopPage1;
    this.chosen[shopPage1] = toPage;
    this.showShop();
  }

  private showShop(): void {
    const signs = shopPages.filter(({ shopPage1 }) => shopPage1 === this.group);
    const page = this.chosen[this.group];
    const list = this.com.tm('com_shopBtnList.list', List);
    list.update(signs);
    // Comes after `update`, because the index counts within the signs of the current row, not
    // within `shopPages`.
    list.scrollToView(
      signs.findIndex(({ shopPage2 }) => shopPage2 === page),
      true,
    );
    this.com.tm('com_tabBtnList.list', List).update(shopGroups);
    this.proxy.switchTab(shopPages[page].tabClass);
  }

  private showSign(_index: number, sign: Component, { pageName, shopPage2 }: ShopPage): void {
    sign.setSelectedPage('类型', pageName);
    // Reads the selection from the fields, so they must be set before the list is updated.
    sign.setSelectedPage('select', this.chosen[this.group] === shopPage2);
  }

  private openShop(_index: number, _sign: Component, { shopPage2 }: ShopPage): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    // Returns before `chosen` changes, so the shop shown stays selected. Only taps on a sign pass
    // this check; `open` doesn't.
    if (shopPage2 === ShopPage2.XunZhang) {
      DI.showTipFW('该商店暂未开放');
      return;
    }
    this.chosen[this.group] = shopPage2;
    this.showShop();
  }

  private showGroup(_index: number, tab: Component, { shopPage1, name }: (typeof shopGroups)[number]): void {
    tab.tm('title').text = name;
    tab.setSelectedPage('select', this.group === shopPage1);
  }

  private openGroup(_index: number, _tab: Component, { shopPage1 }: (typeof shopGroups)[number]): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    // Leaves `chosen` alone, so the row comes back with the shop last selected in it.
    this.group = shopPage1;
    this.showShop();
  }
}
