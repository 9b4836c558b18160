/*
 * Lists the packs of one recharge kind and shows the time until their next refresh. The three
 * exported proxies differ just in `kind` and UI address and share one tab class, which reads the
 * kind back from its proxy. On entry the tab hands the offers of that kind to `showPacks`, whose
 * `onInfo` callback draws the countdown.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import { offersOfKind } from '#app/widgets/offers/offer-source';
import { showPacks } from '#app/widgets/offers/show-packs';
import { showTimeLeft, withoutSeconds } from '#app/widgets/show-time-left';
import { List } from '#platform/ui/list';

/** Packs that are replaced after a day, a week or a month. */
abstract class ProxyTabActivityCenterGiftBase extends GameTabProxy {
  abstract readonly kind: RechargeType;

  override getUIClass = () => TabActivityCenterGiftBase;
}

export class ProxyTabActivityCenterDayGift extends ProxyTabActivityCenterGiftBase {
  override readonly kind = RechargeType.Daily;
  override getUrl = () => 'ui://活动中心/组件_活动中心_日礼包';
}

export class ProxyTabActivityCenterWeekGift extends ProxyTabActivityCenterGiftBase {
  override readonly kind = RechargeType.Weekly;
  override getUrl = () => 'ui://活动中心/组件_活动中心_周礼包';
}

export class ProxyTabActivityCenterMonthGift extends ProxyTabActivityCenterGiftBase {
  override readonly kind = RechargeType.Monthly;
  override getUrl = () => 'ui://活动中心/组件_活动中心_月礼包';
}

class TabActivityCenterGiftBase extends GameTab<ProxyTabActivityCenterGiftBase> {
  override readonly tables = ['rechargeRef'] as const;

  override enter(): void {
    showPacks(this, this.com.tm('list', List), offersOfKind(this.proxy.kind), {
      onInfo: () => this.showRefresh(),
    });
  }

  private showRefresh(): void {
    // The refresh time comes from the row whose `key` equals the kind.
    const kind = DI.Ref.RefMgrrechargeRef.getRef('key', this.proxy.kind);
    const next = kind && DI.ModelMgr.ModelAct.getNextRefreshTime(kind);
    // Without a matching row `next` stays undefined, and the countdown gets 0 in place of a time.
    showTimeLeft(this, this.com.tm('text_leftTime'), next ?? 0, { write: withoutSeconds });
  }
}
