/*
 * Sells packs for diamonds, one at a time in each of four categories. Choosing a category asks the
 * server for its current pack, and the answer is kept as the offer that the buy button uses. A
 * purchase, or the end of the countdown, loads the category again, so the next pack comes from the
 * server and is never worked out here. The pack's price, rewards and hour come from the local
 * table.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import type { CmdGiftCheapListRspMsg } from '#app/generated/messages';
import { RequestGiftCheapBuy, RequestGiftCheapList } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Goods } from '#app/ref/row-shapes';
import { TimeUtil } from '#app/utils/time-util';
import { fillCell } from '#app/widgets/goods/show-goods';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Packs for diamonds in four categories. Each category sells one pack at a time. */
export class SuperGift extends GameLayerProxy {
  override getUIClass = () => LayerSuperGift;
  override getUrl = () => 'ui://超值礼包/组件_超值礼包_主界面';
}

/**
 * Counted from 0, as in the names of the components. The server's tabs start at 1, so load adds 1.
 */
const categories = [0, 1, 2, 3];

class LayerSuperGift extends GameLayer<SuperGift> {
  override readonly tables = ['giftCheapRef'] as const;
  override readonly closesForOthers = true;

  private category = 0;
  private offer: CmdGiftCheapListRspMsg | undefined;

  override init(): void {
    const { com } = this;
    com.tm('list', List).init(this, showReward);
    com.tm('btn_tips').setClick(() => DI.CtrlMgr.CtrlActivity!.superGiftTips.load());
    com.tm('btn_buy').setClick(this.buy, this);
    for (const category of categories) {
      com.tm2(`comType${category}`).setSelectedIndex('type', category);
      // A tap on the open category does nothing, which saves a request.
      com.tm2(`btn_type${category}`).setClick(() => category !== this.category && this.turnTo(category));
    }
  }

  override enter(): void {
    watchBadges(this, [RedDotType.RDRedGift4], this.showBadge);
    this.turnTo(0);
  }

  private turnTo(category: number): void {
    this.category = category;
    this.com.setSelectedIndex('类型', category);
    for (const each of categories) this.com.tm2(`comType${each}`).setSelectedPage('选中', each === category);
    void this.load();
  }

  private async load(): Promise<void> {
    const { category } = this;
    const answer = await DI.Net.send(new RequestGiftCheapList({ tab: category + 1 }));
    // Another category may have been chosen during the wait. If the player goes from 0 to 2, a
    // late answer for 0 is dropped here and can't overwrite the newer one.
    if (!answer || !this.isEnter || category !== this.category) return;
    this.offer = answer;
    this.updateView(answer);
    this.showNextGift(answer);
  }

  private updateView({ item, number }: CmdGiftCheapListRspMsg): void {
    const { com } = this;
    const pack = DI.Ref.RefMgrgiftCheapRef.getRef('refId', item.refId);
    if (!pack) return;
    // The total counts the packs of the same type, so one bought out of seven reads "1/7".
    const ofCategory = DI.Ref.RefMgrgiftCheapRef.getRefAll().filter(({ type }) => type === pack.type);
    com.tm('list', List).update(pack.reward);
    com.tm('lb_buyTime').text = `${number}/${ofCategory.length}`;

    const key = com.tm('btn_buy');
    const [price] = pack.consume;
    // A free pack has an empty price list, which leaves price undefined.
    const isFree = !price;
    const isGone = item.number > 0;
    // A pack that is already bought stays visible, but its button is disabled and says that it is
    // sold out.
    key.enabled = !isGone;
    com.setSelectedPage('free', isFree);
    key.setSelectedPage('free', isFree || isGone);
    com.tm('g_free').visible = !isFree;
    const cost = isFree ? FW.G_W('免费') : price.number + FW.G_W('购买');
    key.tm('lb_money').text = isGone ? FW.G_W('今日售罄') : cost;
    // Has to follow the change of the "free" page, which showBadge reads, and to come before the
    // return, so that free packs get their badge too.
    this.showBadge();
    // The rest reads the price, which a free pack doesn't have.
    if (isFree) return;
    const before = pack.original[0].number;
    for (const picture of [com.tm('img_res'), key.tm('img_res')]) {
      DI.ModelMgr.ModelBag.setResIcon(picture, price.refId, false);
    }
    com.tm('lb_cost').text = String(before);
    // A price of 30 instead of 60 gives 3000 / 60 = 50, and so "5.0".
    com.tm('lb_tips_imgfont').text = discount(price.number, before);
  }

  /** The buy button has a badge only while the shown pack is free. */
  private showBadge(): void {
    const isWaiting = DI.ModelMgr.ModelRedDot.getIsActive([RedDotType.RDRedGift4]);
    this.com.tm('img_red').visible = isWaiting && this.com.tmc('free').selectedIndex === 1;
  }

  /** Counts down to the next free gift, or to the end of the day. */
  private showNextGift({ freeRefId }: CmdGiftCheapListRspMsg): void {
    const label = this.com.tm('lb_time');
    // Without a free pack to count from, there is no countdown, and none is started.
    if (!freeRefId) {
      label.text = '--:--:--';
      return;
    }
    // The next free pack is the row after this one. If that row is missing or has no hour, the
    // countdown runs to 24, the end of the day.
    const { hour = 0 } = DI.Ref.RefMgrgiftCheapRef.getRef('refId', freeRefId + 1) ?? {};
    // The offset is negative for an hour still to come, so the sign is turned. At 11:00 with the
    // next pack at 12, 3,600,000 ms are left.
    const left = -DI.ModelMgr.ModelTime.getNowOffsetTime(hour || 24);
    // The end is passed in seconds. Loading again at that moment fetches the new offer and starts
    // the next countdown.
    showTimeLeft(this, label, (TimeUtil.now() + left) / 1000, { onEnd: () => void this.load() });
  }

  private async buy(): Promise<void> {
    const pack = DI.Ref.RefMgrgiftCheapRef.getRef('refId', this.offer?.item.refId);
    if (!pack) return;
    const { refId, type, reward } = pack;
    // Without an answer the purchase didn't go through, so no reward is shown and the offer stays.
    if (!(await sendOnce(new RequestGiftCheapBuy({ type, refId })))) return;
    DI.CtrlMgr.CtrlTip.showRewardGet(reward);
    // The reward is shown even if the screen was closed during the wait, but only an open screen
    // is loaded again.
    if (this.isEnter) await this.load();
  }
}

/**
 * Draws one reward of the pack. It needs nothing from the screen, so it is a plain function that
 * init hands to the list.
 */
function showReward(_index: number, row: Component, { refId, number }: Goods): void {
  // The amount is shown beside the cell.
  fillCell(row.tm('com_icon'), { refId, number: 0 });
  row.tm('lb_name').text = FW.G_W(DI.Ref.getItemNameById(refId));
  row.tm('lb_num').text = `X ${number}`;
}

/** Price in tenths of the original price, as sales are labelled: "6.6" for a third off. Rounded down. */
const discount = (price: number, before: number): string =>
  (Math.floor((price * 100) / before) / 10).toFixed(1);
