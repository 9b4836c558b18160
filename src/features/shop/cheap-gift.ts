/*
 * Sells small offers one by one or all together as a bundle. `init` reads the offers from the
 * tables and draws them without purchase data; `enter` then follows the single offers, and each
 * update also loads the bundle's purchases before redrawing. Choosing a tab redraws from the same
 * fields. Until `purchases` has arrived, both buy buttons do nothing.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import type { CmdRechargeTypeInfo } from '#app/generated/messages';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { type OfferList, offersOfKind } from '#app/widgets/offers/offer-source';
import { priceText } from '#app/widgets/offers/price';
import { followOffers } from '#app/widgets/offers/show-packs';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Small daily offers, sold singly or as a bundle. */
export class CheapGift extends GameLayerProxy {
  override getUIClass = () => LayerCheapGift;
  override getUrl = () => 'ui://活动_每日特惠/组件_每日特惠';
}

class LayerCheapGift extends GameLayer<CheapGift> {
  override readonly tables = ['rechargeTypeRef_2301', 'rechargeTypeRef_3801', 'rechargeRef'] as const;

  private deals: RechargeRow[] = [];
  private chosen!: RechargeRow;
  private bundle!: RechargeRow;
  /**
   * Stays `undefined` until the first load, which the buy methods take as "not known yet" rather
   * than "nothing bought".
   */
  private purchases: CmdRechargeTypeInfo | undefined;
  private isBundleBought = false;

  override init(): void {
    // The first row of this table is the bundle, and its `refIdList` decides which single offers
    // appear and in what order.
    [this.bundle] = DI.Ref.RefMgrrechargeTypeRef_3801.getRefAll();
    // An id without a row becomes an empty array, which `flatMap` drops: ids 1, 2, 3 with no row
    // for 2 give two offers.
    this.deals = (this.bundle.refIdList ?? []).flatMap(
      refId => DI.Ref.RefMgrrechargeTypeRef_2301.getRef('refId', refId) ?? [],
    );
    [this.chosen] = this.deals;
    this.com.tm('list_tab', List).init(this, this.showTab, this.choose);
    this.com.tm('按钮_购买').setClick(this.buyDeal, this);
    this.com.tm('按钮_打包').setClick(this.buyBundle, this);
    this.showDeal();
  }

  override enter(): void {
    followOffers(this, deals(), offers => offers && void this.showOffers(offers));
  }

  private async showOffers({ info }: OfferList): Promise<void> {
    const bundles = await wholeDays().load();
    // The layer may have been left during the wait. The fields are set only after this check and
    // together, so a redraw never mixes new single purchases with an old bundle state.
    if (!bundles || !this.isEnter) return;
    this.purchases = info;
    this.isBundleBought = bundles.info.buyInfo.length > 0;
    this.showDeal();
  }

  private isBought({ refId }: RechargeRow): boolean {
    return !!this.purchases?.buyInfo.some(deal => deal.refId === refId);
  }

  /** The bundle is only sold before any single offer was bought. */
  private get isBundleOpen(): boolean {
    // One bought offer is enough to close the bundle, and so is the bundle itself.
    return !this.isBundleBought && !this.deals.some(deal => this.isBought(deal));
  }

  private showTab(_index: number, tab: Component, deal: RechargeRow): void {
    // Compares by identity, which works because `chosen` is always one of the objects in `deals`.
    tab.setSelectedPage('选中', deal === this.chosen);
    tab.tm('title').text = priceText(deal.goodsId) + FW.G_W('礼包');
  }

  private choose(_index: number, _tab: Component, deal: RechargeRow): void {
    this.chosen = deal;
    this.showDeal();
  }

  private showDeal(): void {
    const { com, chosen, bundle } = this;
    // The tabs are updated as well, since `showTab` marks the chosen one.
    com.tm('list_tab', List).update(this.deals);
    // Takes the first item of each reward list: `reward` [a, b] and `reward1` [c] show a and c. A
    // missing or empty list adds nothing.
    const goods = [chosen.reward, chosen.reward1 ?? []].flatMap(([first]) => first ?? []);
    DI.CtrlMgr.CtrlCommon.setRewardList(com.tm('list', List), goods);

    const buy = com.tm('按钮_购买');
    const isBought = this.isBought(chosen);
    buy.setSelectedPage('打折', true);
    buy.enabled = !isBought;
    buy.text = isBought ? FW.G_W('已购买') : priceText(chosen.goodsId);

    const buyAll = com.tm('按钮_打包');
    const price = priceText(bundle.goodsId) + FW.G_W('打包');
    buyAll.setSelectedPage('打折', true);
    buyAll.enabled = !this.isBundleBought;
    // The greyed button can still be tapped: it shows why the bundle isn't for sale.
    buyAll.grayed = !this.isBundleOpen;
    // There are three texts: bought, the price while the bundle is open, and no longer available
    // once a single offer was bought.
    if (this.isBundleBought) buyAll.text = FW.G_W('已购买');
    else buyAll.text = this.isBundleOpen ? price : FW.G_W('已不可打包');
  }

  private buyDeal(): void {
    if (this.purchases && !this.isBought(this.chosen)) deals().buy(this.chosen);
  }

  private buyBundle(): void {
    // A bought bundle returns here, so the tip below appears only when a single purchase closed
    // the bundle.
    if (!this.purchases || this.isBundleBought) return;
    if (this.isBundleOpen) wholeDays().buy(this.bundle);
    else DI.showTipFW('单独购买后无法打包');
  }
}

/**
 * These are functions so that the offer sources are looked up at each use, not while the module
 * loads.
 */
const deals = () => offersOfKind(RechargeType.Tick);
const wholeDays = () => offersOfKind(RechargeType.TickPack);
