import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type { CmdShopListRspMsg } from '#app/generated/messages';
import { goodsTables } from '#app/ref/goods-ranges';
import type { ShopLabelRow } from '#app/ref/rows/shop';
import { refreshAt } from '#app/widgets/refresh-at';
import { fillShelves, shelfFor } from '#app/widgets/trade/shelves';
import { amountToPayWith, listedItems, type ShopItem } from '#app/widgets/trade/shop-item';
import { buyItem, showLock, showShopItem } from '#app/widgets/trade/show-shop-item';
import { whenBought } from '#app/widgets/trade/when-bought';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { sortShopItems } from './sort-shop-items';

/** A shop of the street. Its items belong to a row of `shopLabelRef`. */
export abstract class ProxyTabShopBase extends GameTabProxy {
  /** `key` of the row in `shopLabelRef`. */
  abstract readonly shopKey: string;
  /** Whether items that need a higher level are darkened (有黑底) or not (无黑底). */
  readonly cover: '有黑底' | '无黑底' = '有黑底';

  override getUIClass(): new () => TabShopBase {
    return TabShopBase;
  }
}

/**
 * Creates a shop without extra functions.
 *
 * @param design - name of its component in the package 商店, without the prefix
 */
export function shopTab(
  name: string,
  shopKey: string,
  design: string,
  more: Partial<Pick<ProxyTabShopBase, 'cover'>> = {},
) {
  return class extends ProxyTabShopBase {
    static override __cname = name;
    override readonly shopKey = shopKey;
    override readonly cover = more.cover ?? '有黑底';
    override getUrl = () => `ui://商店/组件_${design}`;
  };
}

export class TabShopBase extends GameTab<ProxyTabShopBase> {
  override readonly tables = ['shopRef', 'shopLabelRef', ...goodsTables()] as const;

  /** Latest data from the server. */
  protected answer: CmdShopListRspMsg | undefined;

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, this.renderListItem, this.onClickItem, shelfFor);
  }

  override enter(): void {
    whenBought(this, () => this.load());
    void this.load();
  }

  protected get label(): ShopLabelRow {
    return DI.Ref.RefMgrshopLabelRef.getRef('key', this.proxy.shopKey)!;
  }

  /** Loads the items. Keeps the shown ones if the server doesn't answer. */
  protected async load(): Promise<void> {
    const answer = await DI.ModelMgr.ModelShop.requestCmdShopList(this.label.id);
    if (!answer || !this.isEnter) return;
    this.answer = answer;
    this.updateView(answer);
  }

  protected updateView(answer: CmdShopListRspMsg): void {
    const { shopKey } = this.proxy;
    const currency = this.label.shopLabelRef;
    const icon = this.com.tm('loader_resIcon');
    DI.ModelMgr.ModelBag.setResIcon(icon, currency, false);
    icon.setClick(() => DI.CtrlMgr.CtrlBag.showItemFrom(currency));
    this.com.tm('text_resNum').text = BigNum.shortNum(amountToPayWith(currency, shopKey));
    const wares = listedItems(answer.shops, shopKey).map(ware => {
      return { ...ware, neededVip: DI.ModelMgr.ModelShop.getNeedVip(ware.refShop, ware.cmdShopVO) };
    });
    const { vipLevel = 0 } = DI.CacheMgr.getCmdPlayer() ?? {};
    fillShelves(this.com.tm('list', List), sortShopItems(wares, vipLevel));
    refreshAt(this, this.refreshTimes(answer), () => this.load());
  }

  /** Returns the times, in seconds, at which the shop must be reloaded. */
  protected refreshTimes({ nextResetTime }: CmdShopListRspMsg): number[] {
    return [nextResetTime];
  }

  protected renderListItem(_index: number, cell: Component, ware: ShopItem | undefined): void {
    if (!ware) return;
    showShopItem(cell, ware);
    showLock(cell, ware, this.proxy.cover);
  }

  private onClickItem(_index: number, _cell: Component, ware: ShopItem | undefined): void {
    if (ware) buyItem(ware);
  }
}
