/*
 * Hosts the activity center: a list of tab keys on one side of the state, and the tab that belongs
 * to the chosen key on the other. The pages table drives both, and chosen holds the current entry.
 * Clicks, badge changes and news about the payment gifts end in updateView, which filters the
 * table again, settles which page is chosen, redraws the keys and switches the tab. Conditions are
 * therefore checked anew on each update, and a tab can appear or vanish while the screen is open.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import type { GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProxyTabActivityCenterFlashSale } from './flash-sale';
import {
  ProxyTabActivityCenterDayGift,
  ProxyTabActivityCenterMonthGift,
  ProxyTabActivityCenterWeekGift,
} from './gift-packs';
import { ProxyTabActivityCenterSeckillGift } from './seckill-gift';
import { ProxyTabActivityCenterSequenceRechargeGift } from './sequence-recharge-gift';

/**
 * The menu entry passes these values as plain numbers, so renumbering them would change which tab
 * opens. A value without an entry in pages leads to the first listed tab.
 */
export enum ActivityCenterPage {
  SeckillGift = 1,
  DayGift = 2,
  WeekGift = 3,
  MonthGift = 4,
  SequenceRechargeGift = 5,
  FlashSale = 6,
  SuperiorWeekCard = 7,
  WeekCard = 8,
}

interface Page {
  page: ActivityCenterPage;
  /** Also the page of the tab's design. */
  pageName: string;
  tabClass: (new () => GameTabProxy) & { readonly __cname: string };
  redDotType?: RedDotType;
  /** Default: always shown. */
  checkShow?: () => boolean;
}

/**
 * The order here is the order of the keys, and the first listed page is also the fallback when the
 * requested one is hidden.
 */
const pages: readonly Page[] = [
  {
    page: ActivityCenterPage.FlashSale,
    pageName: '限时抢购',
    tabClass: ProxyTabActivityCenterFlashSale,
    checkShow: () => DI.ModelMgr.ModelAct.checkShowFlashSale(),
  },
  {
    page: ActivityCenterPage.SeckillGift,
    pageName: '秒杀礼包',
    tabClass: ProxyTabActivityCenterSeckillGift,
    redDotType: RedDotType.RDACRechargeSeckill,
  },
  { page: ActivityCenterPage.DayGift, pageName: '日礼包', tabClass: ProxyTabActivityCenterDayGift },
  {
    page: ActivityCenterPage.WeekGift,
    pageName: '周礼包',
    tabClass: ProxyTabActivityCenterWeekGift,
    redDotType: RedDotType.RDACRechargeWeekly,
  },
  {
    page: ActivityCenterPage.MonthGift,
    pageName: '月礼包',
    tabClass: ProxyTabActivityCenterMonthGift,
    redDotType: RedDotType.RDACRechargeMonthly,
  },
  {
    page: ActivityCenterPage.SequenceRechargeGift,
    pageName: '连冲豪礼',
    tabClass: ProxyTabActivityCenterSequenceRechargeGift,
    redDotType: RedDotType.RDACAccumulativeDay,
    checkShow: hasChargeGifts,
  },
];

/** Whether a gift for payments on several days is unclaimed. */
function hasChargeGifts(): boolean {
  const { ModelAct } = DI.ModelMgr;
  const info = ModelAct.getCmdAccumulativeDayInfoRspMsg;
  // Without an answer there are no gifts to check, so the tab stays hidden. With gifts 1, 2 and 3
  // and a refId list of 1 and 2, gift 3 is unclaimed and the tab is shown.
  const gifts = info ? ModelAct.getTlRefAccumulativeDay(info.order) : [];
  return gifts.some(({ refId }) => !info?.refId.includes(refId));
}

export class ActivityCenterMain extends GameLayerProxy<{ toPage?: ActivityCenterPage }> {
  override getUIClass = () => LayerActivityCenterMain;
  override getUrl = () => 'ui://活动中心/组件_活动中心_主界面';
}

class LayerActivityCenterMain extends GameLayer<ActivityCenterMain> {
  override readonly tables = ['payChannelRef', 'accumulativeDayRef', 'rechargeConfigRef'] as const;
  override readonly closesForOthers = true;

  private chosen: Page | undefined;

  override init({ toPage }: { toPage?: ActivityCenterPage } = {}): void {
    this.com.tm('list', List).initVirtualList(this, this.renderListItem, this.onClickItem);
    // Tabs are added for hidden pages too, so updateView can switch to one as soon as its
    // condition holds.
    for (const { tabClass } of pages) this.proxy.addTab(tabClass);
    this.chosen = pages.find(({ page }) => page === toPage);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.ACCUMULATIVE_DAY_INFO_CHANGE, this.updateView);
    watchBadges(
      this,
      pages.flatMap(({ redDotType }) => redDotType ?? []),
      this.updateView,
    );
  }

  private updateView(): void {
    const listed = pages.filter(({ checkShow }) => !checkShow || checkShow());
    // A chosen page that is no longer listed gives way to the first one. That one exists because
    // some pages have no condition.
    const chosen = listed.find(page => page === this.chosen) ?? listed[0];
    // Must be set before the list is updated, since renderListItem compares each page with it to
    // mark the selected key.
    this.chosen = chosen;
    this.com.tm('list', List).update(listed);
    this.proxy.switchTab(chosen.tabClass);
  }

  private renderListItem(_index: number, key: Component, page: Page): void {
    const { pageName, redDotType } = page;
    key.setSelectedPage('类型', pageName);
    key.setSelectedPage('select', page === this.chosen);
    key.setSelectedPage('红点', !!redDotType && DI.ModelMgr.ModelRedDot.getIsActive([redDotType]));
  }

  private onClickItem(_index: number, _key: Component, page: Page): void {
    this.chosen = page;
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    this.updateView();
  }
}
