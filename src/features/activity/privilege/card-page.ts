/*
 * Shows one card for sale and keeps the page in step with the player's purchases. `init` stores
 * the card's id; `updateView` then joins the table row with the purchases cached in `ModelAct` and
 * calls `showOffer`, which subclasses extend. If nothing is cached, it requests the purchases and
 * leaves the page as it is until `RECHARGE_TYPE_INFO_CHANGE` comes. A payment and the end of a
 * card's time request them again.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { PrivilegeType } from '#app/enum/recharge';
import { privilegeOffers } from '#app/game/stage/income/quick-fight-offers';
import type { Goods } from '#app/ref/row-shapes';
import { TimeUtil } from '#app/utils/time-util';
import { showGoods } from '#app/widgets/goods/show-goods';
import { priceText, vipExperienceOf } from '#app/widgets/offers/price';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { List } from '#platform/ui/list';
import { askForCards, boughtCards, buyCard, type CardRow, cardRow, cardTables } from './card-offer';

export interface CardParams {
  /** A `PrivilegeType`. */
  refId: number;
}

export abstract class ProxyTabActivityGloryPrivilegeBase extends GameTabProxy<CardParams> {}

/** Page that sells a card: its price, the goods that come at once, and the time that a bought card is still valid. */
export class TabActivityGloryPrivilegeBase extends GameTab<ProxyTabActivityGloryPrivilegeBase> {
  override readonly tables = cardTables;

  /**
   * Set by `init` before `enter` reads it through `card`; 0 until then.
   */
  protected refId = 0;

  override init({ refId }: CardParams): void {
    this.refId = refId;
    this.com.tm('btn_buy').setClick(this.onBtnBuyClick, this);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.RECHARGE_TYPE_INFO_CHANGE, this.updateViewWithEvent);
    this.listen(DI.Net, 'CmdPayBC', askForCards);
    this.updateView();
  }

  /** Card that the page sells. */
  protected get card(): CardRow | undefined {
    return cardRow(this.refId);
  }

  private updateViewWithEvent(type: number): void {
    // The event covers purchases of other kinds too, so only the type of the cards redraws the
    // page.
    if (type === privilegeOffers()) this.updateView();
  }

  protected updateView(): void {
    const { card } = this;
    const bought = boughtCards();
    if (!bought) askForCards();
    if (!bought || !card) return;
    // A card without an entry among the purchases gets a count of 0, and no countdown starts.
    const { count = 0, endTime } = bought.find(({ refId }) => refId === card.refId) ?? {};
    // A row without a `count`, or with 0, has no limit and never shows as bought. With a limit of
    // 1, one purchase is enough.
    this.showOffer(card, !!card.count && count >= card.count);
    if (endTime) this.showTimeLeft(Number(endTime));
  }

  protected showOffer(card: CardRow, isBought: boolean): void {
    const { com } = this;
    com.setSelectedPage('已购买', isBought);
    com.tm('text_originalPrice').text = StringUtil.format(FW.G_W('￥{0}'), card.originalPrice);
    com.tm('text_vipExp').text = StringUtil.format(FW.G_W('+{0}VIP经验'), vipExperienceOf(card.goodsId));
    com.tm('btn_buy').text = priceText(card.goodsId);
    // The lifetime card always has the discount mark.
    const isForLife = card.refId === PrivilegeType.ZhiZunZhongShenKa;
    com.tm('btn_buy').setSelectedPage('折扣', isForLife || DI.ModelMgr.ModelPublicData.isDiscount);
    this.showList('list_item', card.reward);
  }

  /** Only some cards expire. `endTime` is in milliseconds. */
  private showTimeLeft(endTime: number): void {
    // The countdown takes seconds: 90,000 ms become 90. At the end the cards are requested again
    // to learn their new state.
    showTimeLeft(this, this.com.tm('lb_timer'), endTime / 1000, {
      write: seconds =>
        `${FW.G_W('剩余倒计时：')}[color=#00ff00]${TimeUtil.timeSec2HMSStr22(seconds)}[/color]`,
      onEnd: askForCards,
    });
  }

  protected showList(name: string, goods: readonly Goods[]): void {
    showGoods(this.com.tm2(name, List), goods);
  }

  private onBtnBuyClick(): void {
    if (this.card) buyCard(this.card);
  }
}
