/*
 * Shows one gift pack at a time, the first that isn't bought yet. `enter` follows the event's
 * offers, and an update with rows goes to `show`, which works out the position in the chain from
 * the purchase data alone.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { showGoods } from '#app/widgets/goods/show-goods';
import { type OfferList, offersOfEvent } from '#app/widgets/offers/offer-source';
import { followOffers, packOf, showBuyButton } from '#app/widgets/offers/show-packs';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { carnival, carnivalTables } from './table-names';

/** Gift packs in a fixed order: buying one unlocks the next. */
export class MergeCarnivalGift extends GameTabProxy {
  override getUIClass = () => TabMergeCarnivalGift;
  override getUrl = () => 'ui://合服/组件_合服狂欢_合服礼遇';
}

class TabMergeCarnivalGift extends GameTab<MergeCarnivalGift> {
  private readonly source = offersOfEvent(carnival, carnivalTables.gifts);

  override enter(): void {
    showTimeLeft(this, this.com.tm('lb_time'), DI.ModelMgr.ModelMergeCarnival.endTime);
    followOffers(this, this.source, offers => offers?.rows.length && this.show(offers));
  }

  private show({ rows, info }: OfferList): void {
    const gifts = rows.map(row => packOf(row, info));
    const next = gifts.findIndex(({ bought }) => !bought);
    // With five packs of which two are bought, `next` is 2 and the label reads 3/5.
    const left = next < 0 ? 0 : gifts.length - next;
    // Once everything is bought, `next` is -1 and `at(-1)` picks the last pack, so its reward
    // stays visible. `enter` has ruled out an empty list.
    const gift = gifts.at(next)!;

    const { com } = this;
    com.tm('lb_limit').text = `${FW.G_W('限购')}${left}/${gifts.length}`;
    com.setSelectedPage('限购', !left);
    com.setSelectedPage('折扣', !!left && DI.ModelMgr.ModelPublicData.isDiscount);
    showGoods(com.tm('list_reward', List), gift.row.reward);
    const key = com.tm('btn_buy', Component);
    showBuyButton(key, gift, this.source);
    if (left) return;
    // This must follow `showBuyButton`, which sets up the same key. The key stays tappable to
    // explain the limit.
    key.enabled = true;
    key.setClick(() => DI.showTipFW('限制购买!!!'));
  }
}
