/*
 * Shows the week cards on three pages, with a list of keys on which a badge marks pages that have
 * something to claim. Opening the window computes the end of the sale, draws what is already known
 * and then asks the server for the cards. Replies, changed offers and taps lead to a redraw from
 * `chosen` and `buyEnd`, the only state that the window itself keeps. The cards come from
 * `known-cards`, and the rules for days and claims from `week-cards`.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';
import { whenOffersChange } from '#app/widgets/offers/show-packs';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { askForWeekCards, weekCardsOn } from './known-cards';
import { ProxyTabActivityWeekCard } from './page';
import { buyEndOf, canTake, type WeekCard } from './week-cards';

/** Pages, by the goods that their cards give. */
export enum ActivityWeekCardPage {
  /**
   * The numbers are data, since `WeekCardRow.number` refers to them. The display order is set by
   * `pages` instead.
   */
  TongQian = 1,
  WuJiangJingYan = 2,
  JinJieShi = 3,
}

/** Pages in display order, with their names in the designs. */
const pages: readonly [page: ActivityWeekCardPage, name: string][] = [
  [ActivityWeekCardPage.JinJieShi, '进阶石'],
  [ActivityWeekCardPage.TongQian, '铜钱'],
  [ActivityWeekCardPage.WuJiangJingYan, '武将经验'],
];

/** Cards that are bought once and give goods on seven days. */
export class ActivityWeekCard extends GameLayerProxy<{ toPage?: ActivityWeekCardPage } | undefined> {
  override getUIClass = () => LayerActivityWeekCard;
  override getUrl = () => 'ui://超值周卡/组件_超值周卡';
}

class LayerActivityWeekCard extends GameLayer<ActivityWeekCard> {
  override readonly tables = ['payChannelRef'] as const;
  override readonly closesForOthers = true;

  private chosen = ActivityWeekCardPage.JinJieShi;
  /** End of the sale, in seconds. */
  private buyEnd = 0;

  /**
   * Two defaults are needed: one for opening without parameters, the other for parameters without
   * `toPage`.
   */
  override init({ toPage = ActivityWeekCardPage.JinJieShi }: { toPage?: ActivityWeekCardPage } = {}): void {
    for (const [page, name] of pages) this.proxy.addTab(ProxyTabActivityWeekCard, { page, name }, page);
    this.chosen = toPage;
    this.com.tm('list_page', List).initVirtualList(this, this.showKey, this.onClickButton);
  }

  override enter(): void {
    const { DIEvent, ModelMgr } = DI;
    this.listen(DIEvent, DIEventType.BACK_SERVER_WEEK_CARD_INFO, this.updateView);
    // Only passes the claim's result to the model. Unlike the listener above, it doesn't redraw by
    // itself.
    this.listen(DIEvent, DIEventType.BACK_SERVER_RECHARGE_TAKE_DAY_REWARD, ({ info }) =>
      ModelMgr.ModelAct.updateWeekCardInfo({ info, extra: null }),
    );
    whenOffersChange(this, askForWeekCards);
    const end = ModelMgr.ModelAct.getActEndTime(CmdActivityTypeEnum.weekcard);
    // An end of 0 stays 0, because `buyEndOf` would turn it into a time before 1970. The sale then
    // counts as over. The field must be set before `updateView`, since the badges of the keys
    // depend on it.
    this.buyEnd = end && buyEndOf(end);
    showTimeLeft(this, this.com.tm('text_time'), this.buyEnd, { write: timeText });
    this.updateView();
    void askForWeekCards();
  }

  private updateView(): void {
    this.com.tm('list_page', List).update(pages);
    this.proxy.switchTab(ProxyTabActivityWeekCard, this.chosen);
  }

  private showKey(_index: number, key: Component, [page, name]: (typeof pages)[number]): void {
    key.setSelectedPage('类型', name);
    key.setSelectedPage('select', page === this.chosen);
    // The second argument of `some` keeps `this` bound. Without it, `hasClaimable` would fail on
    // reading `buyEnd` for a free card.
    key.setSelectedPage('红点', weekCardsOn(page).some(this.hasClaimable, this));
  }

  /** Whether a card has something to claim, or is free. */
  private hasClaimable(card: WeekCard): boolean {
    // A row without `goodsId` has no price. Such a card lights the badge only until the sale ends,
    // while a bought card with 3 days due and 1 claimed lights it even later.
    const isFree = !card.isBought && !card.row.goodsId;
    return canTake(card) || (isFree && DI.ModelMgr.ModelTime.serverTime < this.buyEnd);
  }

  private onClickButton(_index: number, _key: Component, [page]: (typeof pages)[number]): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    // Must be set before the redraw, which reads it for both the selected key and the tab.
    this.chosen = page;
    this.updateView();
  }
}

function timeText(seconds: number): string {
  // Zero means that the sale is over, or that the event has no known end.
  if (!seconds) return FW.G_W('购买已结束');
  // Days come first and stay unpadded, the other parts get two digits: 93784 seconds become
  // 1天02:03:04.
  const [days, ...clock] = TimeUtil.timeSec2TlTimeData(seconds, [60, 3600, TimeUtil.S_DayTime]);
  const [h, m, s] = clock.map(part => String(part).padStart(2, '0'));
  return StringUtil.format(FW.G_W('{0}天{1}:{2}:{3}'), days, h, m, s);
}
