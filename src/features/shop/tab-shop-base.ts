import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type { CmdShopListRspMsg } from '#app/generated/messages';
import { goodsTables } from '#app/ref/goods-ranges';
import type { ShopLabelRow } from '#app/ref/rows/shop';
import { refreshAt } from '#app/widgets/refresh-at';
import { fillShelves, shelfFor } from '#app/widgets/trade/shelves';
import { sellWare, showLock, showWare } from '#app/widgets/trade/show-ware';
import { amountToPayWith, type Ware, waresListed } from '#app/widgets/trade/ware';
import { whenBought } from '#app/widgets/trade/when-bought';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { arrangeWares } from './arrange-wares';

/** A shop of the street. Its wares are those of a row of `shopLabelRef`. */
export abstract class ProxyTabShopBase extends GameTabProxy {
  /** The row's `key`. */
  abstract readonly shopKey: string;
  /** How wares look that the player's level doesn't allow. */
  readonly cover: '有黑底' | '无黑底' = '有黑底';

  override getUIClass(): new () => TabShopBase {
    return TabShopBase;
  }
}

/** A shop that only sells, by its name, the key of its wares and its design in the package 商店. */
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

  /** What the shop sells, as the server last said. */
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

  /** Asks for the wares. Without an answer those that are shown stay. */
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
    const wares = waresListed(answer.shops, shopKey).map(ware => {
      return { ...ware, neededVip: DI.ModelMgr.ModelShop.getNeedVip(ware.refShop, ware.cmdShopVO) };
    });
    const { vipLevel = 0 } = DI.CacheMgr.getCmdPlayer() ?? {};
    fillShelves(this.com.tm('list', List), arrangeWares(wares, vipLevel));
    refreshAt(this, this.refreshTimes(answer), () => this.load());
  }

  /** When there is something new, in seconds. */
  protected refreshTimes({ nextResetTime }: CmdShopListRspMsg): number[] {
    return [nextResetTime];
  }

  protected renderListItem(_index: number, cell: Component, ware: Ware | undefined): void {
    if (!ware) return;
    showWare(cell, ware);
    showLock(cell, ware, this.proxy.cover);
  }

  private onClickItem(_index: number, _cell: Component, ware: Ware | undefined): void {
    if (ware) sellWare(ware);
  }
}
