/*
 * Shows the tabs of the current gifts and switches between their pages. `init` registers all pages
 * and hides their buttons. Entering or reloading requests the gifts; `showGiven` turns the answer
 * into the visible tabs, and `choose` opens one. Later answers arrive by event and take the same
 * path, while a new day goes through `refreshDay`, which tries to leave the player on the open
 * page.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { lightBadges, showBadge } from '#app/game/red-dot/show-badge';
import type { CmdWelfareInfoRspMsg } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { weekendAt } from './weekend';
import type { WelfareTab } from './welfare-tab';
import { carpTab, dailyTab, tabsOf, welfareTabs } from './welfare-tabs';

/** Main screen of the welfare centre. Can be opened with the function of a page. */
export class WelfareCenterMain extends GameLayerProxy<eCARD_FUNCTION_TYPE | undefined> {
  override getUIClass = () => LayerWelfareCenterMain;
  override getUrl = () => 'ui://福利中心/组件_福利中心_main';
}

/**
 * Name of a tab's button within `slips`. `updateRD` also uses it as the key of the badge.
 */
const slipOf = ({ index }: WelfareTab) => `com_${index}`;

class LayerWelfareCenterMain extends GameLayer<WelfareCenterMain> {
  override readonly closesForOthers = true;
  override readonly tables = ['shopConfigRef', 'functionOpenRef'] as const;

  /** Parent of the tab buttons. */
  private slips!: Component;
  /**
   * Tabs that are visible now, in the order of `tabsOf`. The first is the default page.
   */
  private given: readonly WelfareTab[] = [];
  private chosen: WelfareTab | undefined;

  override init(): void {
    const list = this.com.tm('list', List);
    list.init(this, (_index, slips: Component) => {
      this.slips = slips;
    });
    // The list has a single row that holds all tab buttons. Filling it runs the callback above,
    // which sets `slips`, so it must come before the loop.
    list.update([undefined]);
    for (const tab of welfareTabs) {
      this.proxy.addTab(tab.cls, { data: tab });
      const slip = this.slips.tm(slipOf(tab));
      slip.text = FW.G_W(tab.tabName);
      slip.visible = false;
      slip.setClick(() => this.onClickTab(tab));
    }
  }

  override enter(): void {
    for (const tab of welfareTabs) showBadge(this, this.slips.tm(slipOf(tab)), tab.badge);
    this.listen(DI.DIEvent, DIEventType.WELFARECENTER_Info, this.welfareCenterInfoCb);
    this.listen(DI.DIEvent, DIEventType.WELFARECENTER_OPEN_SHOP_RD, this.updateRD);
    this.whenDayBegins(this.refreshDay, 2000);
    void this.firstIn();
  }

  override onReload(): void {
    void this.firstIn();
  }

  override exit(): void {
    // Otherwise the next opening by the ordinary button could still be limited to the sign-in for
    // draws.
    DI.ModelMgr.ModelWelfareCenter.mainBtnIn = false;
  }

  private async firstIn(): Promise<void> {
    // Asks for no event, since `welfareCenterInfoCb` also listens for it and would run twice for
    // one answer.
    const info = await DI.ModelMgr.ModelWelfareCenter.CmdWelfareInfoReqMsg(false);
    if (info && this.isEnter) this.welfareCenterInfoCb(info);
  }

  /** Shows the tabs of the current gifts and opens the first. */
  private welfareCenterInfoCb(info: CmdWelfareInfoRspMsg): void {
    this.showGiven(info);
    // Opened with the function of the carp event, the screen starts on that page. Other values
    // start on the first visible tab.
    const isForCarp = this.proxy.initParams === eCARD_FUNCTION_TYPE.WeekendFish;
    this.choose(isForCarp ? carpTab : this.given[0]);
  }

  /** Updates the tabs at midnight. Keeps the open page if it is still available. */
  private async refreshDay(): Promise<void> {
    // Sends no event here either: its listener would move the player to the starting page.
    const info = await DI.ModelMgr.ModelWelfareCenter.CmdWelfareInfoReqMsg(false);
    if (!info || !this.isEnter) return;
    this.showGiven(info);
    if (this.chosen && !this.given.includes(this.chosen)) this.choose(this.given[0]);
  }

  private showGiven(info: CmdWelfareInfoRspMsg): void {
    const { ModelWelfareCenter } = DI.ModelMgr;
    const isDrawSignIn = ModelWelfareCenter.getSignSummonByInfo(info);
    // Both forms of the sign-in share one tab, so its name is set on each update and can change
    // back.
    this.slips.tm(slipOf(dailyTab)).text = FW.G_W(isDrawSignIn ? '签到送千抽' : dailyTab.tabName);
    // `weekendAt` returns the weekend that began last, so comparing with its end is enough: it
    // lies three days after the start of Saturday, which includes Monday but not Tuesday.
    this.given = tabsOf({
      taskType: info.proudGiftTaskType,
      shopType: ModelWelfareCenter.getExchangeShop(),
      isWeekend: TimeUtil.now() < weekendAt(TimeUtil.now()).end,
      isDrawSignIn,
      openedByDrawButton: ModelWelfareCenter.mainBtnIn,
    });
    // Compares by identity, so `tabsOf` has to return the same objects that `welfareTabs` holds.
    for (const tab of welfareTabs) this.slips.tm(slipOf(tab)).visible = this.given.includes(tab);
  }

  private onClickTab(tab: WelfareTab): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    this.choose(tab);
  }

  private choose(tab: WelfareTab): void {
    this.chosen = tab;
    this.proxy.switchTab(tab.cls);
    // Goes through all tabs, so that the previous one loses its mark.
    for (const each of welfareTabs) this.slips.tm(slipOf(each)).setSelectedPage('选中', each === tab);
  }

  private updateRD(): void {
    lightBadges(this.slips, Object.fromEntries(welfareTabs.map(tab => [slipOf(tab), tab.badge])));
  }
}
