/*
 * Shows the single weekend pack with its goods, price, remaining purchases and time left. The
 * goods come from a table and are filled in once, while everything else is drawn again whenever
 * the followed offers arrive. The window closes itself when the event's time runs out.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import { TimeUtil } from '#app/utils/time-util';
import { showGoods } from '#app/widgets/goods/show-goods';
import { type OfferList, offersOfKind } from '#app/widgets/offers/offer-source';
import { followOffers, isSoldOut, packOf, showBuyButton } from '#app/widgets/offers/show-packs';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';

/** The weekend pack. */
export class WeekPreferential extends GameLayerProxy {
  override getUIClass = () => LayerWeekPreferential;
  override getUrl = () => 'ui://周末特惠/组件_周末特惠';
}

class LayerWeekPreferential extends GameLayer<WeekPreferential> {
  override readonly tables = ['rechargeRef', 'rechargeTypeRef_2101', 'payChannelRef'] as const;
  override readonly closesForOthers = true;

  private readonly source = offersOfKind(RechargeType.Weekend);

  override init(): void {
    // The table's first row is the pack. An empty table would make the next line throw.
    const [row] = DI.Ref.RefMgrrechargeTypeRef_2101.getRefAll();
    showGoods(this.com.tm('list', List), row.reward);
  }

  override enter(): void {
    // While there are no offers yet, the window stays as it is.
    followOffers(this, this.source, offers => offers && this.show(offers));
  }

  private show({ rows, info }: OfferList): void {
    const { com } = this;
    const pack = packOf(rows[0], info);
    const key = com.tm('btn_buy', Component);
    showBuyButton(key, pack, this.source);
    // This must follow `showBuyButton`, which sets up the same key. The key of a sold-out pack is
    // enabled so that a tap can tell the player why he can't buy.
    if (isSoldOut(pack)) {
      key.enabled = true;
      key.setClick(() => DI.showTipFW('已达购买上限！'));
    }
    com.setSelectedPage('折扣', DI.ModelMgr.ModelPublicData.isDiscount);
    // A pack without a number of purchases left shows 0.
    const left = StringUtil.format(FW.G_W('{0}次'), pack.left ?? 0);
    com.tm('lb_count', Label).setVar('count', left).flushVars();
    // `info.endTime` comes with the offers, so the countdown can't start in `init`.
    showTimeLeft(this, com.tm('lb_time'), info.endTime, { write: timeText, onEnd: () => this.unload() });
  }
}

const timeText = (seconds: number): string =>
  StringUtil.format(FW.G_W('剩余时间:[color=#ffef3a]{0}[/color]'), TimeUtil.timeSec2HMSStrAct(seconds));
