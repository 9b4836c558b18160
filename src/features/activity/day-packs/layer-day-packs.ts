import { GameLayer } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdRechargeTypeInfo } from '#app/generated/messages';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { showGoods } from '#app/widgets/goods/show-goods';
import type { OfferList, OfferSource } from '#app/widgets/offers/offer-source';
import { showDay } from '#app/widgets/offers/show-day';
import { followOffers, isSoldOut, type Pack, packOf } from '#app/widgets/offers/show-packs';
import { FW } from '#framework/fw';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { firstDay } from './first-day';

/** Screen with a pack for each of several days. Packs of today and of earlier days are for sale. */
export abstract class LayerDayPacks<Proxy extends AnyProxy> extends GameLayer<Proxy> {
  override readonly closesForOthers = true;

  protected abstract readonly source: OfferSource;
  /** One pack for each day, in order. */
  protected packs: readonly Pack[] = [];
  /** Current day of the player, counted from 1. */
  protected today = 1;
  /** Selected day, counted from 1. `undefined` until the packs are loaded. */
  protected day: number | undefined;

  override init(): void {
    const { com } = this;
    com.tm('list_dayItem', List).initVirtualList(this, this.showDayItem, this.onClickDay);
    com.tm('btn_buy').setClick(this.buy, this);
  }

  override enter(): void {
    followOffers(this, this.source, offers => void this.showOffers(offers));
  }

  /** Returns the rows of the current round. Default: all rows. */
  protected rowsOf(rows: readonly RechargeRow[], _info: CmdRechargeTypeInfo): readonly RechargeRow[] {
    return rows;
  }

  /** Called with every answer; `undefined` when the request failed. */
  protected showOffers(offers: OfferList | undefined): void | Promise<void> {
    if (!offers) return;
    const { rows, info } = offers;
    this.packs = this.rowsOf(rows, info).map(row => packOf(row, info));
    this.today = dayIn(offers);
    const isFirst = this.day === undefined;
    this.day ??= firstDay(this.packs, this.today);
    this.showChosen();
    if (isFirst) this.com.tm('list_dayItem', List).scrollToView(this.day - 1);
  }

  /** Pack of the selected day. */
  protected get pack(): Pack | undefined {
    return this.packs[(this.day ?? 1) - 1];
  }

  protected get isOpen(): boolean {
    return !!this.day && this.day <= this.today;
  }

  private showChosen(): void {
    const { com, day, pack } = this;
    if (!pack) return;
    com.tm('list_dayItem', List).update(this.packs);
    com.tm('text_day').text = String(day);
    showGoods(com.tm('list_reward', List), pack.row.reward);
    this.showPack(pack);
  }

  /** Shows the pack's price, and whether it is for sale. */
  protected abstract showPack(pack: Pack): void;

  private showDayItem(index: number, com: Component, pack: Pack): void {
    const { bestReward, desc = '' } = pack.row;
    const day = index + 1;
    const state = day <= this.today ? 'open' : 'closed';
    showDay(com, {
      day,
      goods: bestReward ? [bestReward] : [],
      state: isSoldOut(pack) ? 'taken' : state,
      isChosen: day === this.day,
    });
    com.tm('text_rare').text = FW.G_W(desc);
    com.setSelectedPage('单数', day % 2 === 1);
  }

  private onClickDay(index: number): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    this.day = index + 1;
    this.showChosen();
  }

  private buy(): void {
    const { pack } = this;
    if (!pack) return;
    if (!this.isOpen) DI.showTipFW('尚未开启购买');
    else if (isSoldOut(pack)) DI.showTipFW('已售完');
    else this.source.buy(pack.row);
  }
}

function dayIn({ extra }: OfferList): number {
  if (!extra?.clazzName) return 1;
  const name = extra.clazzName as 'CmdRechargeExtraWushen';
  return DI.Net.protoMgr.decodeDataByName(name, extra.message)?.day || 1;
}
