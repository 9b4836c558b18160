/*
 * Drives the screen shared by the seven-day events; a subclass supplies the edition (state,
 * tables, badge, texts) and the page class. Opening picks a start day and adds one tab per day,
 * then entering subscribes to the state's events and draws points and time. From then on data
 * flows one way: requests change `edition.state`, its events call the `show` methods, and these
 * read the state afresh. The selected `day` is the only state held here, and both the tabs and the
 * day buttons follow it.
 */
import { GameLayer } from '#app/base/game-layer';
import type { GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { TimeUtil } from '#app/utils/time-util';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { showChestBar } from '#app/widgets/tasks/chest-bar';
import { FW } from '#framework/fw';
import { FWEventType } from '#framework/fw-event-type';
import { StringUtil } from '#framework/string-util';
import type { AnyProxy, ProxyClass } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { DayParams } from './day-page';
import type { Edition } from './editions';

const days = [1, 2, 3, 4, 5, 6, 7];

/** Screen of a seven-day event. Tasks and gifts give points, and points open chests. */
export abstract class LayerSevenDays<Proxy extends AnyProxy> extends GameLayer<Proxy> {
  protected abstract readonly edition: Edition;
  protected abstract readonly page: ProxyClass & (new () => GameTabProxy<DayParams>);

  private day = 1;

  private get list(): List {
    return this.com.tm('list_pageDay', List);
  }

  override init(): void {
    const { com, edition } = this;
    com.setSelectedPage('活动', edition.name);
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(edition.help));
    this.list.initVirtualList(this, this.showDay, this.tapDay);
    // Must come before the tabs are added: `needJump` compares each day with it, and `enter`
    // scrolls to it.
    this.day = this.firstDay();
    for (const day of days) {
      // The same page class is added seven times with the day as the key, which is how `switchTab`
      // tells the tabs apart.
      this.proxy.addTab(this.page, { day, needJump: day === this.day }, day);
    }
    this.proxy.switchTab(this.page, this.day);
  }

  override enter(): void {
    const { badge, state } = this.edition;
    this.listen(DI.DIEvent, state.kind.pointsChanged, this.showPoints);
    this.listen(DI.DIEvent, state.kind.infoChanged, this.showTime);
    // A new day can open another button, because `showDay` compares each day with `today`. The
    // selected day stays as it is.
    this.listen(FW.FWEvent, FWEventType.theNextDay, this.showDays);
    watchBadges(this, [badge], this.showDays);
    // List positions start at 0 and days at 1, so day 3 is at position 2.
    this.list.scrollToView(this.day - 1, true);
    this.showPoints();
    this.showTime();
  }

  /**
   * Runs again on each `infoChanged`, because an answer can bring another `endTime`. The screen
   * unloads itself when the time is up.
   */
  private showTime(): void {
    showTimeLeft(this, this.com.tm('text_time'), this.edition.state.endTime, {
      write: timeText,
      onEnd: () => this.unload(),
    });
  }

  // ---- Days

  /** Current day of the event, counted from 1. */
  private get today(): number {
    // The start is not stored, so it is derived from the end. With a length of 7 and an end 4.5
    // days away, 2.5 days have passed, and floor(2.5) + 1 gives day 3. The result is not clamped:
    // it is below 1 before the start and above the length after the end.
    const { state, length } = this.edition;
    const start = state.endTime - length * TimeUtil.S_DayTime;
    return Math.floor((DI.ModelMgr.ModelTime.serverTime - start) / TimeUtil.S_DayTime) + 1;
  }

  /** The first day with something to claim, or else today. */
  private firstDay(): number {
    return days.find(day => this.isLit(day)) ?? Math.min(Math.max(this.today, 1), days.length);
  }

  private isLit(day: number): boolean {
    // The event's badge has one sub-badge per day, keyed by the day number. A missing badge counts
    // as unlit.
    const badge = DI.ModelMgr.ModelRedDot.getRD(this.edition.badge)?.getRDSubByKey(day);
    return !!badge?.getIsActive();
  }

  private showDays(): void {
    this.list.update(days);
  }

  private showDay(_index: number, key: Component, day: number): void {
    // The icon comes from the first task of the day. A day without tasks falls back to `{}`, so
    // `icon` is undefined and the button keeps the icon it has.
    const { icon } = this.edition.tasks().find(task => task.day === day) ?? {};
    key.text = StringUtil.format(FW.G_W('第{0}天'), day);
    if (icon) key.icon = DI.ModelMgr.ModelBag.getResIconById(icon);
    key.setSelectedPage('天', String(day));
    key.setSelectedPage('select', day === this.day);
    key.setSelectedPage('红点', this.isLit(day));
    key.setSelectedPage('开放', day <= this.today);
  }

  private tapDay(_index: number, _key: Component, day: number): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    if (day === this.day) return;
    // A locked day gives a tip and leaves the selection alone.
    if (day > this.today) {
      DI.showTipFW('未开放');
      return;
    }
    // Set before `showDays`, since `showDay` reads it to mark the selected button.
    this.day = day;
    this.proxy.switchTab(this.page, day);
    this.showDays();
    this.list.scrollToView(day - 1, true);
  }

  // ---- Chests

  private showPoints(): void {
    const { state, chests } = this.edition;
    // There are no points until the server has answered; `pointsChanged` calls this again when
    // they arrive.
    if (!state.points) return;
    const { point, reward: opened } = state.points;
    this.com.tm('text_nowPoint').text = String(point);
    // `toSorted` makes a copy, so the array returned by `chests` keeps its own order.
    const sorted = chests().toSorted((a, b) => a.point - b.point);
    showChestBar(
      this.com,
      point,
      sorted.map(({ refId, point: needed, reward }) => {
        const isOpened = opened.includes(refId);
        // An opened chest stops at `isOpened`, so its reward preview is not shown.
        const look = () => isOpened || DI.CtrlMgr.CtrlTip.showRewardSee(reward);
        return { needed, reward, isOpened, look, open: () => this.open(refId) };
      }),
    );
  }

  /**
   * Shows only the reward. The bar is redrawn through `pointsChanged`, and a failed request shows
   * nothing.
   */
  private async open(refId: number): Promise<void> {
    const { state, chests } = this.edition;
    if (!(await state.openChest(refId))) return;
    DI.CtrlMgr.CtrlTip.showRewardGet(chests().find(chest => chest.refId === refId)?.reward);
  }
}

/**
 * Shows the two largest useful units: 2 days, 5 hours and 10 minutes appear as days and hours,
 * while 5 hours and 10 minutes appear as hours and minutes.
 */
function timeText(seconds: number): string {
  const [days, hours, minutes] = TimeUtil.timeSec2TlTimeData(seconds, [60, 3600, TimeUtil.S_DayTime]);
  if (days) return StringUtil.format(FW.G_W('剩余时间:{0}天{1}时'), days, hours);
  return StringUtil.format(FW.G_W('剩余时间:{0}时{1}分'), hours, minutes);
}
