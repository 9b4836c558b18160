import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import type { CmdRechargeTypeInfo } from '#app/generated/messages';
import { RequestRechargeSeckillReward } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { type OfferList, offersOfKind } from '#app/widgets/offers/offer-source';
import { priceOf } from '#app/widgets/offers/price';
import { isGone, packOf, whenOffersChange } from '#app/widgets/offers/show-packs';
import { showGoods } from '#app/widgets/show-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { List } from '#platform/ui/list';
import { daysLeft, isBuyWeek } from './seckill-week';

/** Three packs a day, all of them for a week at the price of six days, and a small gift. */
export class ProxyTabActivityCenterSeckillGift extends GameTabProxy {
  static override __cname = 'ProxyTabActivityCenterSeckillGift';

  override getUIClass = () => TabActivityCenterSeckillGift;
  override getUrl = () => 'ui://活动中心/组件_活动中心_秒杀礼包';
}

/** What the `number` of a row says that it is. */
const [freeGift, singlePack, weekOfPacks] = [0, 1, 2];
const places = [1, 2, 3];

class TabActivityCenterSeckillGift extends GameTab<ProxyTabActivityCenterSeckillGift> {
  static override __cname = 'TabActivityCenterSeckillGift';

  override readonly tables = ['rechargeRef', 'rechargeTypeRef_401', 'payChannelRef'] as const;

  private readonly source = offersOfKind(RechargeType.Seckill);
  private offers: OfferList | undefined;

  override init(): void {
    const { com } = this;
    com.tm('btn_gift').setClick(this.onBtnGiftClick, this);
    com.tm('btn_buy').setClick(this.onBtnBuyClick, this);
    for (const place of places) com.tm2(`btn_${place}`).setClick(() => this.onBtnClick(place - 1));
  }

  override enter(): void {
    whenOffersChange(this, () => void this.load());
    void this.load();
  }

  private async load(): Promise<void> {
    this.offers = (await this.source.load()) ?? this.offers;
    if (this.isEnter) this.updateView();
  }

  // ---- What there is

  private rowsOf(number: number): RechargeRow[] {
    return this.offers?.rows.filter(row => row.number === number) ?? [];
  }

  /** The free gifts that are taken, and since when the packs of a week come. */
  private get extra(): { refId: readonly number[]; sixTime: number } {
    const { extra } = this.offers?.info ?? {};
    const decoded = extra && DI.Net.protoMgr.decodeDataByName('CmdRechargeExtraSeckill', extra.message);
    return decoded ?? { refId: [], sixTime: 0 };
  }

  private week(info: CmdRechargeTypeInfo) {
    return isBuyWeek(this.rowsOf(weekOfPacks)[0], info, this.extra.sixTime, DI.ModelMgr.ModelTime.serverTime);
  }

  private isBought(row: RechargeRow, info: CmdRechargeTypeInfo): boolean {
    return isGone(packOf(row, info)) || this.week(info).isEnable;
  }

  // ---- What it shows

  private updateView(): void {
    const { com, offers } = this;
    if (!offers) return;
    this.showWeek(offers.info);
    this.showFreeGift();
    for (const [at, row] of this.rowsOf(singlePack).slice(0, places.length).entries()) {
      const place = places[at];
      com.tm2(`text_money${place}`).text = priceOf(row.goodsId);
      com.setSelectedPage(`品项${place}`, this.isBought(row, offers.info) ? '已购买' : '未购买');
      showGoods(com.tm2(`list_${place}`) as List, row.reward);
    }
  }

  private showWeek(info: CmdRechargeTypeInfo): void {
    const { com } = this;
    const [row] = this.rowsOf(weekOfPacks);
    const week = this.week(info);
    const price = priceOf(row?.goodsId);
    com.tm('btn_buy').setSelectedPage('折扣', DI.ModelMgr.ModelPublicData.isDiscount);
    com.tm('btn_buy').text = price && StringUtil.format(FW.G_W('{0}购买7天'), price);
    com.setSelectedPage('已购买', week.isBuy);
    com.tm('text_desc').text = week.isEnable
      ? StringUtil.format(FW.G_W('剩余{0}天'), daysLeft(week, DI.ModelMgr.ModelTime.serverTime))
      : FW.G_W('买6天送1天');
  }

  private showFreeGift(): void {
    const [gift] = this.rowsOf(freeGift);
    const isTaken = !gift || this.extra.refId.includes(gift.refId);
    this.com.tm('btn_gift').setSelectedPage('红点', !isTaken);
    this.com.setSelectedPage('免费礼包', isTaken ? '已领取' : '未领取');
  }

  // ---- What the player does

  private buy(row: RechargeRow): void {
    if (this.offers && !isGone(packOf(row, this.offers.info))) this.source.buy(row);
  }

  private onBtnClick(at: number): void {
    const row = this.rowsOf(singlePack)[at];
    const week = this.offers && this.week(this.offers.info);
    if (!row || !week || week.isEnable) return;
    if (week.isBuy) this.buy(row);
    else {
      ask(
        '主公现在同时购买6天全部礼包可额外获得1天礼包，并且可马上获得所有礼包奖励，是否坚持购买单个礼包\n（购买任意礼包后在参加优惠活动，将于明天0点开始发放礼包奖励）',
        () => this.buy(row),
      );
    }
  }

  private onBtnBuyClick(): void {
    const [row] = this.rowsOf(weekOfPacks);
    const info = this.offers?.info;
    if (!row || !info || this.week(info).isBuy) return;
    const hasPackOfToday = this.rowsOf(singlePack).some(pack => packOf(pack, info).bought > 0);
    if (hasPackOfToday) {
      ask('主公，由于您本日已购买单个礼包，将于明天0点开始发放您所有礼包奖励，是否确定购买', () =>
        this.buy(row),
      );
    } else this.buy(row);
  }

  private async onBtnGiftClick(): Promise<void> {
    const [gift] = this.rowsOf(freeGift);
    const answer = gift && (await sendOnce(new RequestRechargeSeckillReward({ refId: gift.refId })));
    if (!answer) return;
    DI.showTipFW('领取成功！');
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
    if (!this.isEnter || !this.offers) return;
    this.offers = { ...this.offers, info: answer.info };
    this.updateView();
  }
}

function ask(question: string, rightCallback: () => void): void {
  DI.CtrlMgr.CtrlTip.showPanelTip({ tip: FW.G_W(question), isDouble: true, rightCallback });
}
