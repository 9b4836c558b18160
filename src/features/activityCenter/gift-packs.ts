import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import { TimeUtil } from '#app/utils/time-util';
import { offersOfKind } from '#app/widgets/offers/offer-source';
import { showPacks } from '#app/widgets/offers/show-packs';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Packs that make room for others after some time. */
abstract class ProxyTabActivityCenterGiftBase extends GameTabProxy {
  static override __cname = 'ProxyTabActivityCenterGiftBase';

  abstract readonly kind: RechargeType;

  override getUIClass = () => TabActivityCenterGiftBase;
}

export class ProxyTabActivityCenterDayGift extends ProxyTabActivityCenterGiftBase {
  static override __cname = 'ProxyTabActivityCenterDayGift';

  override readonly kind = RechargeType.Daily;
  override getUrl = () => 'ui://活动中心/组件_活动中心_日礼包';
}

export class ProxyTabActivityCenterWeekGift extends ProxyTabActivityCenterGiftBase {
  static override __cname = 'ProxyTabActivityCenterWeekGift';

  override readonly kind = RechargeType.Weekly;
  override getUrl = () => 'ui://活动中心/组件_活动中心_周礼包';
}

export class ProxyTabActivityCenterMonthGift extends ProxyTabActivityCenterGiftBase {
  static override __cname = 'ProxyTabActivityCenterMonthGift';

  override readonly kind = RechargeType.Monthly;
  override getUrl = () => 'ui://活动中心/组件_活动中心_月礼包';
}

class TabActivityCenterGiftBase extends GameTab<ProxyTabActivityCenterGiftBase> {
  static override __cname = 'TabActivityCenterGiftBase';

  override readonly tables = ['rechargeRef'] as const;

  override enter(): void {
    showPacks(this, this.com.tm('list', List), offersOfKind(this.proxy.kind), {
      more: markBest,
      onInfo: () => this.showRefresh(),
    });
  }

  private showRefresh(): void {
    const kind = DI.Ref.RefMgrrechargeRef.getRef('key', this.proxy.kind);
    const next = kind && DI.ModelMgr.ModelAct.getNextRefreshTime(kind);
    showTimeLeft(this, this.com.tm('text_leftTime'), next ?? 0, { write: roughly });
  }
}

/** The first goods of a pack are what it is bought for. */
function markBest(row: Component): void {
  for (const [at, cell] of row.tm('list_item', List).children.entries()) {
    (cell as Component).setSelectedPage('超值', at === 0);
  }
}

function roughly(seconds: number): string {
  const [days, hours, minutes] = TimeUtil.timeSec2TlTimeData(seconds, [60, 3600, TimeUtil.S_DayTime]);
  const twoDigits = (number: number) => String(number).padStart(2, '0');
  return seconds > TimeUtil.S_DayTime
    ? StringUtil.format(FW.G_W('{0}天{1}时'), days, twoDigits(hours))
    : StringUtil.format(FW.G_W('{0}时{1}分'), hours, twoDigits(minutes));
}
