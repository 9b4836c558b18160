/*
 * Sells the daily packs, one tab for each, with the goods and price of the selected pack below.
 * `followOffers` supplies the packs and purchases, `showOffers` stores them and picks a pack, and
 * `showPack` redraws the whole screen from these fields. A tap on a tab changes only `current` and
 * goes through `showPack` as well. The cell methods read `current` and `bought`, so both must be
 * set before a list is updated.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import type { Goods } from '#app/ref/row-shapes';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { fillCell } from '#app/widgets/goods/show-goods';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { type OfferList, offersOfKind } from '#app/widgets/offers/offer-source';
import { priceText } from '#app/widgets/offers/price';
import { followOffers } from '#app/widgets/offers/show-packs';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Daily packs. Each can be bought once a day. */
export class ActivityDayFirstCharge extends GameLayerProxy {
  override getUIClass = () => LayerActivityDayFirstCharge;
  override getUrl = () => 'ui://每日首充/组件_每日首充';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerActivityDayFirstCharge extends GameLayer<ActivityDayFirstCharge> {
  override readonly tables = ['rechargeRef', 'rechargeTypeRef_1501', 'payChannelRef'] as const;
  override readonly closesForOthers = true;

  private readonly source = offersOfKind(RechargeType.DailyFirstRecharge);
  private packs: readonly RechargeRow[] = [];
  /**
   * Selected pack. It is `undefined` until offers have arrived, and the buy button does nothing
   * until then.
   */
  private current: RechargeRow | undefined;
  /**
   * Purchases as the server reports them. An entry can exist with a count of 0, which does not
   * count as bought.
   */
  private bought: readonly { refId: number; count: number }[] = [];

  override init(): void {
    const { com } = this;
    com.tm('list', List).of(ViewGoods).initVirtualList(this, this.showGoods);
    com.tm('list_page', List).initVirtualList(this, this.showTab, this.choose);
    com.tm('btnCharge').setClick(() => {
      if (this.current) this.source.buy(this.current);
    });
  }

  override enter(): void {
    // Missing offers are skipped, so the screen keeps what it showed before.
    followOffers(this, this.source, offers => offers && this.showOffers(offers));
  }

  /** Selects the first pack that the player can still buy, unless the selected one is still for sale. */
  private showOffers({ rows, info }: OfferList): void {
    this.packs = rows;
    this.bought = info.buyInfo;
    if (!this.current || this.isBought(this.current)) {
      // With packs for 6, 30 and 98 yuan, buying the first selects the one for 30. When all are
      // bought the last one stays on view, and with no packs at all the result is `undefined`,
      // which `showPack` ignores.
      this.current = this.packs.find(pack => !this.isBought(pack)) ?? this.packs.at(-1);
    }
    this.showPack();
  }

  private isBought({ refId }: RechargeRow): boolean {
    return this.bought.some(offer => offer.refId === refId && offer.count > 0);
  }

  private showPack(): void {
    const { com, current } = this;
    if (!current) return;
    const tabs = com.tm('list_page', List);
    tabs.update(this.packs);
    // The tabs are filled just before, so the selected one exists in the list when it is scrolled
    // to.
    tabs.scrollToView(this.packs.indexOf(current));
    com.tm('list', List).update(current.reward);
    com.setSelectedPage('折扣', DI.ModelMgr.ModelPublicData.isDiscount);
    // The page depends on the selected pack alone, so going back to a bought pack shows it as
    // bought.
    com.setSelectedPage('已领取', this.isBought(current));
    com.tm('btnCharge').text = priceText(current.goodsId);
  }

  private showGoods(_index: number, cell: ViewGoods, goods: Goods): void {
    fillCell(cell, goods);
    // A pack is bought as a whole, so its goods are all marked or all unmarked.
    cell.setGet(!!this.current && this.isBought(this.current));
  }

  private showTab(_index: number, tab: Component, pack: RechargeRow): void {
    tab.tm('title').text = FW.G_W(pack.name ?? '');
    // Compares the row objects themselves, so `current` has to be one of the rows in `packs` for
    // its tab to be marked.
    tab.setSelectedPage('选中', pack === this.current);
  }

  private choose(_index: number, _tab: Component, pack: RechargeRow): void {
    // A tap on the selected tab changes nothing, so the redraw is skipped.
    if (pack === this.current || !this.current) return;
    this.current = pack;
    this.showPack();
  }
}
