/*
 * Shows the shop's goods in tabs and lets the player buy them. The rows come from the reference
 * tables and are grouped once when the layer opens, while the amounts sold come from the server
 * and are loaded again after a purchase and when a day begins. The page is drawn before the first
 * answer arrives, so each item needs a default record until then. The tabs and the groups are
 * matched by position alone.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdShopVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { ShopItem } from '#app/widgets/trade/shop-item';
import { buyItem, showShopItem } from '#app/widgets/trade/show-shop-item';
import { whenBought } from '#app/widgets/trade/when-bought';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { GearTabs } from '../gear/gear-tabs';

/** Number of shop items at the beginning that aren't ornaments. */
const otherItems = 2;

/** Shop for ornaments and their materials, with a currency of its own. */
export class HeroDecorationShop extends GameLayerProxy {
  override getUIClass = () => LayerHeroDecorationShop;
  override getUrl = () => 'ui://武将/组件_灵饰_灵饰商城';
  /** This has to open above the Yiling war, which links here and has a high order itself. */
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerHeroDecorationShop extends GameLayer<HeroDecorationShop> {
  override readonly closesForOthers = true;
  override readonly tables = ['shopRef', 'shopLabelRef', 'decorationRef'] as const;

  private label!: RefRow<'shopLabelRef'>;
  private pages!: GearTabs;
  /**
   * Rows by tab name. The insertion order is the order of the tabs, and showPage finds the chosen
   * page by that position.
   */
  private readonly items = new Map<string, RefRow<'shopRef'>[]>();
  /** The server's records of the shop items, by id. */
  private stock: ReadonlyMap<number, CmdShopVO> = new Map();

  override init(): void {
    const { com } = this;
    const { RefMgrshopLabelRef, RefMgrshopRef } = DI.Ref;
    this.label = RefMgrshopLabelRef.getRef('key', 'Decoration')!;
    // The first two rows share one tab. Later rows are grouped by the second part of their icon
    // name: an icon named 'a_b' goes to tab 'b', and a row without an icon to a tab with an empty
    // name.
    for (const [index, row] of RefMgrshopRef.getTlRef('shopType', this.label.id).entries()) {
      const page = index < otherItems ? '其它道具' : (row.icon?.split('_')[1] ?? '');
      this.items.set(page, [...(this.items.get(page) ?? []), row]);
    }
    DI.ModelMgr.ModelBag.setResIcon(com.tm('coin'), this.label.shopLabelRef, false);
    com.tm('list', List).initVirtualList(this, this.showShopItem);
    this.pages = new GearTabs(com.tm('listTab', List), () => this.showPage());
    this.pages.show([...this.items.keys()]);
    this.showPage();
    void this.load();
  }

  override enter(): void {
    whenBought(this, () => this.load());
    this.whenDayBegins(this.load);
  }

  private async load(): Promise<void> {
    const answer = await DI.ModelMgr.ModelShop.requestCmdShopList(this.label.id);
    // The layer may have been closed while the request was running.
    if (!this.isValid) return;
    // Without an answer this becomes an empty map, and the items are shown as unsold.
    this.stock = new Map(answer?.shops.map(shop => [shop.shopRefId, shop]));
    this.showPage();
  }

  private showPage(): void {
    const { com, label, pages, items: wares } = this;
    com.tm('lb_money').text = BigNum.shortNumNew(DI.ModelMgr.ModelBag.getBagItemNum(label.shopLabelRef));
    // Sorts a copy, so the stored groups keep the order of the table.
    const shown = [...wares.values()][pages.chosen].toSorted((left, right) => left.sort - right.sort);
    com.tm('list', List).update(shown);
  }

  private showShopItem(_index: number, cell: Component, refShop: RefRow<'shopRef'>): void {
    const { shopRefId, discount, amount } = refShop;
    // An item without a server record counts as not sold yet, so one with a limit of 5 shows 0/5.
    const unsold = { shopRefId, discount, soldNum: 0, sellOut: false } as CmdShopVO;
    const ware: ShopItem = { refShop, cmdShopVO: this.stock.get(shopRefId) ?? unsold };
    showShopItem(cell, ware, {
      item: 'com_icon',
      name: 'com_price.lb_name',
      currency: 'com_price.icon',
      cost: 'com_price.lb_price',
      isSoldOut: '售罄',
    });
    // An amount of 0 means that the item has no purchase limit.
    cell.tm('com_price').setSelectedPage('限购', amount > 0);
    cell.tm('com_price.lb_limit').text = `${ware.cmdShopVO.soldNum}/${amount}`;
    cell.tm('com_price').setClick(() => buyItem(ware));
  }
}
