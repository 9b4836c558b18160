/*
 * Sells single packs and the purchase of a whole week, and hands out a free gift. `init` fills the
 * pack buttons from table rows; `followOffers` then brings `info`, and `updateView` redraws what
 * depends on it. The answer to a claimed gift replaces `info` as well. `isBuyWeek` works out anew
 * on each use whether the week is paid for or running, and this decides what the buttons may do.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import type { CmdRechargeTypeInfo } from '#app/generated/messages';
import { RequestRechargeSeckillReward } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { showGoods } from '#app/widgets/goods/show-goods';
import { offersOfKind } from '#app/widgets/offers/offer-source';
import { priceText } from '#app/widgets/offers/price';
import { followOffers, isSoldOut, packOf } from '#app/widgets/offers/show-packs';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { List } from '#platform/ui/list';
import { daysLeft, isBuyWeek } from './seckill-week';

/** Three daily packs, all of them for a week at the price of six days, and a free gift. */
export class ProxyTabActivityCenterSeckillGift extends GameTabProxy {
  override getUIClass = () => TabActivityCenterSeckillGift;
  override getUrl = () => 'ui://活动中心/组件_活动中心_秒杀礼包';
}

/** Values of the column `number`. */
const [freeGift, singlePack, weekOfPacks] = [0, 1, 2];
/**
 * Suffixes of the UI parts: the pack at index 0 uses `btn_1`, `text_money1` and `list_1`.
 */
const places = [1, 2, 3];

class TabActivityCenterSeckillGift extends GameTab<ProxyTabActivityCenterSeckillGift> {
  override readonly tables = ['rechargeRef', 'rechargeTypeRef_401', 'payChannelRef'] as const;

  private readonly source = offersOfKind(RechargeType.Seckill);
  /**
   * Last known purchases, undefined until the first offers or claim answer arrive. The buying
   * handlers do nothing while it is missing.
   */
  private info: CmdRechargeTypeInfo | undefined;

  override init(): void {
    const { com } = this;
    com.tm('btn_gift').setClick(this.onBtnGiftClick, this);
    com.tm('btn_buy').setClick(this.onBtnBuyClick, this);
    // Surplus rows are cut off, since there are UI parts for three places. The click handler keeps
    // the index `at` and looks the row up again, so `rowsOf` has to return the same order each
    // time.
    for (const [at, { goodsId, reward }] of rowsOf(singlePack).slice(0, places.length).entries()) {
      const place = places[at];
      com.tm2(`btn_${place}`).setClick(() => this.onBtnClick(at));
      com.tm2(`text_money${place}`).text = priceText(goodsId);
      showGoods(com.tm2(`list_${place}`, List), reward);
    }
  }

  override enter(): void {
    followOffers(this, this.source, offers => {
      // An update without offers keeps the last known `info`.
      this.info = offers?.info ?? this.info;
      this.updateView();
    });
  }

  // ---- Data

  /** Ids of the claimed free gifts, and the start of the packs for a week, in seconds. */
  private get extra(): { refId: readonly number[]; sixTime: number } {
    const { extra } = this.info ?? {};
    const decoded = extra && DI.Net.protoMgr.decodeDataByName('CmdRechargeExtraSeckill', extra.message);
    return decoded ?? { refId: [], sixTime: 0 };
  }

  private week(info: CmdRechargeTypeInfo) {
    return isBuyWeek(rowsOf(weekOfPacks)[0], info, this.extra.sixTime, DI.ModelMgr.ModelTime.serverTime);
  }

  /**
   * A running week covers the single packs too, so they count as bought even if none was bought
   * alone.
   */
  private isBought(row: RechargeRow, info: CmdRechargeTypeInfo): boolean {
    return isSoldOut(packOf(row, info)) || this.week(info).isEnable;
  }

  // ---- View

  private updateView(): void {
    const { com, info } = this;
    if (!info) return;
    this.showWeek(info);
    this.showFreeGift();
    for (const [at, row] of rowsOf(singlePack).slice(0, places.length).entries()) {
      com.setSelectedPage(`品项${places[at]}`, this.isBought(row, info) ? '已购买' : '未购买');
    }
  }

  private showWeek(info: CmdRechargeTypeInfo): void {
    const { com } = this;
    const [row] = rowsOf(weekOfPacks);
    const week = this.week(info);
    const price = priceText(row?.goodsId);
    com.tm('btn_buy').setSelectedPage('折扣', DI.ModelMgr.ModelPublicData.isDiscount);
    com.tm('btn_buy').text = price && StringUtil.format(FW.G_W('{0}购买7天'), price);
    com.setSelectedPage('已购买', week.isBuy);
    // At noon of the first day 6.5 days remain, and the text says 6.
    com.tm('text_desc').text = week.isEnable
      ? StringUtil.format(FW.G_W('剩余{0}天'), daysLeft(week, DI.ModelMgr.ModelTime.serverTime))
      : FW.G_W('买6天送1天');
  }

  private showFreeGift(): void {
    const [gift] = rowsOf(freeGift);
    // A missing row is treated as taken, so the red dot stays off.
    const isTaken = !gift || this.extra.refId.includes(gift.refId);
    this.com.tm('btn_gift').setSelectedPage('红点', !isTaken);
    this.com.setSelectedPage('免费礼包', isTaken ? '已领取' : '未领取');
  }

  // ---- Actions

  private buy(row: RechargeRow): void {
    // Tested at the moment of buying, because `info` may have changed while the question was open.
    if (this.info && !isSoldOut(packOf(row, this.info))) this.source.buy(row);
  }

  private onBtnClick(at: number): void {
    const row = rowsOf(singlePack)[at];
    const week = this.info && this.week(this.info);
    if (!row || !week || week.isEnable) return;
    // Here the week is paid for but has not begun. There is nothing left to recommend, so the pack
    // is bought without the question.
    if (week.isBuy) {
      this.buy(row);
    } else {
      ask(
        '主公现在同时购买6天全部礼包可额外获得1天礼包，并且可马上获得所有礼包奖励，是否坚持购买单个礼包\n（购买任意礼包后在参加优惠活动，将于明天0点开始发放礼包奖励）',
        () => this.buy(row),
      );
    }
  }

  private onBtnBuyClick(): void {
    const [row] = rowsOf(weekOfPacks);
    const { info } = this;
    if (!row || !info || this.week(info).isBuy) return;
    // A single pack bought today moves the start of the week to the next day, so the player has to
    // confirm that first.
    const hasPackOfToday = rowsOf(singlePack).some(pack => packOf(pack, info).bought > 0);
    if (hasPackOfToday) {
      ask('主公，由于您本日已购买单个礼包，将于明天0点开始发放您所有礼包奖励，是否确定购买', () =>
        this.buy(row),
      );
    } else {
      this.buy(row);
    }
  }

  private async onBtnGiftClick(): Promise<void> {
    const [gift] = rowsOf(freeGift);
    const answer = gift && (await sendOnce(new RequestRechargeSeckillReward({ refId: gift.refId })));
    if (!answer) return;
    DI.showTipFW('领取成功！');
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
    // Kept even if the player has left the tab; just the redraw needs the tab to be entered.
    this.info = answer.info;
    if (this.isEnter) this.updateView();
  }
}

const rowsOf = (number: number): RechargeRow[] =>
  DI.Ref.RefMgrrechargeTypeRef_401.getRefAll().filter(row => row.number === number);

function ask(question: string, rightCallback: () => void): void {
  DI.CtrlMgr.CtrlTip.showPanelTip({ tip: FW.G_W(question), isDouble: true, rightCallback });
}
