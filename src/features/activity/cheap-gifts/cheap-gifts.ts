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

/** Packs for jade, on four stalls, each of which shows one at a time. */
export class SuperGift extends GameLayerProxy {
  override getUIClass = () => LayerSuperGift;
  override getUrl = () => 'ui://超值礼包/组件_超值礼包_主界面';
}

const stalls = [0, 1, 2, 3];

class LayerSuperGift extends GameLayer<SuperGift> {
  override readonly tables = ['giftCheapRef'] as const;
  override readonly closesForOthers = true;

  private stall = 0;
  private offer: CmdGiftCheapListRspMsg | undefined;

  override init(): void {
    const { com } = this;
    com.tm('list', List).init(this, showReward);
    com.tm('btn_tips').setClick(() => DI.CtrlMgr.CtrlActivity!.superGiftTips.load());
    com.tm('btn_buy').setClick(this.buy, this);
    for (const stall of stalls) {
      com.tm2(`comType${stall}`).setSelectedIndex('type', stall);
      com.tm2(`btn_type${stall}`).setClick(() => stall !== this.stall && this.turnTo(stall));
    }
  }

  override enter(): void {
    watchBadges(this, [RedDotType.RDRedGift4], this.showBadge);
    this.turnTo(0);
  }

  private turnTo(stall: number): void {
    this.stall = stall;
    this.com.setSelectedIndex('类型', stall);
    for (const each of stalls) this.com.tm2(`comType${each}`).setSelectedPage('选中', each === stall);
    void this.load();
  }

  private async load(): Promise<void> {
    const { stall } = this;
    const answer = await DI.Net.send(new RequestGiftCheapList({ tab: stall + 1 }));
    if (!answer || !this.isEnter || stall !== this.stall) return;
    this.offer = answer;
    this.updateView(answer);
    this.showNextGift(answer);
  }

  private updateView({ item, number }: CmdGiftCheapListRspMsg): void {
    const { com } = this;
    const pack = DI.Ref.RefMgrgiftCheapRef.getRef('refId', item.refId);
    if (!pack) return;
    const ofStall = DI.Ref.RefMgrgiftCheapRef.getRefAll().filter(({ type }) => type === pack.type);
    com.tm('list', List).update(pack.reward);
    com.tm('lb_buyTime').text = `${number}/${ofStall.length}`;

    const key = com.tm('btn_buy');
    const [price] = pack.consume;
    const isFree = !price;
    const isGone = item.number > 0;
    key.enabled = !isGone;
    com.setSelectedPage('free', isFree);
    key.setSelectedPage('free', isFree || isGone);
    com.tm('g_free').visible = !isFree;
    const cost = isFree ? FW.G_W('免费') : price.number + FW.G_W('购买');
    key.tm('lb_money').text = isGone ? FW.G_W('今日售罄') : cost;
    this.showBadge();
    if (isFree) return;
    const before = pack.original[0].number;
    for (const picture of [com.tm('img_res'), key.tm('img_res')]) {
      DI.ModelMgr.ModelBag.setResIcon(picture, price.refId, false);
    }
    com.tm('lb_cost').text = String(before);
    com.tm('lb_tips_imgfont').text = discount(price.number, before);
  }

  /** It marks the key, and is there only while a tap gives something for nothing. */
  private showBadge(): void {
    const isWaiting = DI.ModelMgr.ModelRedDot.getIsActive([RedDotType.RDRedGift4]);
    this.com.tm('img_red').visible = isWaiting && this.com.tmc('free').selectedIndex === 1;
  }

  /** Counts down to the hour of the next free gift, or to the end of the day. */
  private showNextGift({ freeRefId }: CmdGiftCheapListRspMsg): void {
    const label = this.com.tm('lb_time');
    if (!freeRefId) {
      label.text = '--:--:--';
      return;
    }
    const { hour = 0 } = DI.Ref.RefMgrgiftCheapRef.getRef('refId', freeRefId + 1) ?? {};
    const left = -DI.ModelMgr.ModelTime.getNowOffsetTime(hour || 24);
    showTimeLeft(this, label, (TimeUtil.now() + left) / 1000, { onEnd: () => void this.load() });
  }

  private async buy(): Promise<void> {
    const pack = DI.Ref.RefMgrgiftCheapRef.getRef('refId', this.offer?.item.refId);
    if (!pack) return;
    const { refId, type, reward } = pack;
    if (!(await sendOnce(new RequestGiftCheapBuy({ type, refId })))) return;
    DI.CtrlMgr.CtrlTip.showRewardGet(reward);
    if (this.isEnter) await this.load();
  }
}

function showReward(_index: number, row: Component, { refId, number }: Goods): void {
  // The number stands beside it.
  fillCell(row.tm('com_icon'), { refId, number: 0 });
  row.tm('lb_name').text = FW.G_W(DI.Ref.getItemNameById(refId));
  row.tm('lb_num').text = `X ${number}`;
}

/** In tenths of the price before, as sales are named: "6.6" for a third less. It never promises too much. */
const discount = (price: number, before: number): string =>
  (Math.floor((price * 100) / before) / 10).toFixed(1);
