/*
 * Sells one pack for each day of the round, plus an extra pack on day 1 and day 7. LayerDayPacks
 * supplies the day handling and calls back into this layer: rowsOf narrows the rows to the current
 * round, showOffers brings in the extra packs, and showPack draws the selected day. The extra
 * packs come from a source of their own and are kept in extras, which showExtra reads each time a
 * day is drawn.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import { RDBaseCmd } from '#app/game/red-dot/rd-base-cmd';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { CmdRechargeTypeInfo } from '#app/generated/messages';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { type OfferList, offersOfKind } from '#app/widgets/offers/offer-source';
import { priceText, vipExperienceOf } from '#app/widgets/offers/price';
import { isSoldOut, type Pack, packOf, showBuyButton } from '#app/widgets/offers/show-packs';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { LayerDayPacks } from '../day-packs/layer-day-packs';

/** God of war event: a pack for each of seven days, and an extra one on the first and the last. */
export class ActivityWushen extends GameLayerProxy {
  override getUIClass = () => LayerActivityWushen;
  override getUrl = () => 'ui://武神降临/组件_武神降临';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/**
 * Extra packs: their day, the page that shows them, their button, and the button's label with the amount of their first
 * reward.
 */
const onFirst = { day: 1, page: '打包', key: '按钮_打包', given: '文本_赠送' };
const onLast = { day: 7, page: '实付', key: '按钮_实付', given: '文本_描述' };

class LayerActivityWushen extends LayerDayPacks<ActivityWushen> {
  override readonly tables = ['rechargeRef', 'payChannelRef', 'rechargeTypeRef_3701'] as const;

  protected override readonly source = offersOfKind(RechargeType.Wushen);
  /**
   * The extra packs are a separate recharge kind, so they have their own source and their own
   * round.
   */
  private readonly extraSource = offersOfKind(RechargeType.Wushenshifu);
  private extras: OfferList | undefined;

  override init(): void {
    super.init();
    const badge = DI.ModelMgr.ModelRedDot.getRD(RedDotType.RDWushen, RDBaseCmd);
    badge?.seeRedDot();
  }

  protected override rowsOf(rows: readonly RechargeRow[], info: CmdRechargeTypeInfo): readonly RechargeRow[] {
    return rows.filter(({ round }) => round === info.round);
  }

  protected override async showOffers(offers: OfferList | undefined): Promise<void> {
    // The extras are loaded before the base class draws, because showPack ends in showExtra, which
    // needs them. If the load gives nothing, the earlier extras stay. The layer may be left during
    // the await, hence the isEnter check.
    this.extras = (await this.extraSource.load()) ?? this.extras;
    if (this.isEnter) super.showOffers(offers);
  }

  protected override showPack(pack: Pack): void {
    const { com, isOpen } = this;
    const isSold = isSoldOut(pack);
    const { goodsId } = pack.row;
    const key = com.tm('btn_buy');
    // The grey page is set on both the panel and its button, for a day that is not open as well as
    // for a sold pack.
    for (const each of [com, key]) each.setSelectedPage('灰', !isOpen || isSold);
    key.setSelectedPage('已领取', isSold);
    key.setSelectedPage('折扣', DI.ModelMgr.ModelPublicData.isDiscount && !isSold);
    key.tm('text_amount').text = priceText(goodsId);
    key.tm('text_vipExp').text = StringUtil.format(FW.G_W('（+{0}VIP经验）'), vipExperienceOf(goodsId));
    // The two calls take opposite conditions: buying the pack of day 1 reveals its extra, while
    // buying the pack of day 7 hides its extra.
    this.showExtra(onFirst, isSold);
    this.showExtra(onLast, !isSold);
  }

  /**
   * Shows or hides an extra pack. The first day's is offered after that day's pack is bought, the last day's before.
   */
  private showExtra({ day, page, key: name, given }: typeof onFirst, isOffered: boolean): void {
    const { rows = [], info } = this.extras ?? {};
    const row = rows.find(({ number, round }) => number === day && round === info?.round);
    // Both must match: on day 7 with day 3 selected, no extra pack is shown.
    const isToday = this.today === day && this.day === day;
    const isShown = !!row && !!info && isToday && isOffered;
    this.com.setSelectedPage(page, isShown);
    if (!isShown) return;
    const key = this.com.tm2(name, Component);
    const pack = packOf(row, info);
    showBuyButton(key, pack, this.extraSource);
    // Runs after showBuyButton, so that this text replaces the one set there.
    if (isSoldOut(pack)) key.text = FW.G_W('已购买');
    key.tm(given, Label).setVar('num', row.reward[0].number).flushVars();
  }
}
