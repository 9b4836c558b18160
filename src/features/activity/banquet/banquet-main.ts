/*
 * Shows the banquet screen: a list of page buttons beside the page that is open. Tables are
 * requested in initAsync, init registers the pages, and enter fills in the edition and starts the
 * listeners. Clicks, reloads, badge changes and new activity data all end in updateView, which
 * settles on a page that can be shown, redraws the buttons and switches the tab. The chosen page
 * is the state that these steps share.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import type { CmdActivitySimpleVO } from '#app/generated/messages';
import { settingsIn } from '#app/ref/settings';
import { FW } from '#framework/fw';
import { Clip } from '#platform/ui/clip';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { banquet } from './page-base';
import { ActivityBanquetPage } from './page-names';
import { _tlActivityCenterType } from './pages';

declare module '#app/controller/di-event-center' {
  // Merges the event into the shared payload map, so that dispatching and listening are
  // type-checked with no arguments.
  interface DIEventPayloads {
    /** The banquet has switched to a page or refreshed it. */
    [DIEventType.BANQUET_TAB]: [];
  }
}

interface Opening {
  toPage?: ActivityBanquetPage;
}

/** The summon banquet: one screen for all its editions. */
export class ActivityBanquetMain extends GameLayerProxy<Opening | undefined> {
  override getUIClass = () => LayerActivityBanquetMain;
  override getUrl = () => 'ui://招募盛宴/组件_招募盛宴_主界面';
}

type Page = (typeof _tlActivityCenterType)[number];

class LayerActivityBanquetMain extends GameLayer<ActivityBanquetMain> {
  override readonly tables = ['payChannelRef'] as const;
  override readonly closesForOthers = true;

  private _selectActivityCenterPage = ActivityBanquetPage.Login;
  /**
   * Stays false when the activity is missing or its tables didn't arrive. updateView then draws
   * nothing.
   */
  private hasTables = false;

  /** Loads the tables first, so that the first page opens with its rows. */
  override async initAsync(opening: Opening | undefined): Promise<void> {
    await super.initAsync(opening);
    const { ModelAct } = DI.ModelMgr;
    const activity = ModelAct.getCmdActivitySimpleVO(banquet);
    this.hasTables = !!activity && !!(await ModelAct.cmdActivityJsonReqMsg(activity.id, activity.jsonNames));
  }

  override init(): void {
    // Pages that are never listed are registered too, because updateView can fall back to one of
    // them.
    for (const { tabClass } of _tlActivityCenterType) this.proxy.addTab(tabClass);
    this.com.tm('list', List).initVirtualList(this, this.showPageButton, this.onClickPageButton);
  }

  override enter({ toPage = ActivityBanquetPage.Login }: Opening = {}): void {
    this._selectActivityCenterPage = toPage;
    const activity = DI.ModelMgr.ModelAct.getCmdActivitySimpleVO(banquet);
    // The activity can be gone by the time the screen enters, and there would be no edition to
    // show.
    if (!activity) {
      this.unload();
      return;
    }
    this.showEdition(activity);
    const { endTime = 0 } = activity.cmdActivityTime ?? {};
    // Compares with the server's time, not the device's. Without an end time, endTime is 0 and the
    // first tick closes the screen.
    const closeAtEnd = () => DI.ModelMgr.ModelTime.serverTime >= endTime && this.unload();
    this.toolSet.addTimer(1000, closeAtEnd, this);

    const { CacheMgr, DIEvent } = DI;
    this.listen(DIEvent, DIEventType.ACCUMULATIVE_DAY_INFO_CHANGE, this.updateView);
    this.listen(CacheMgr.changed, 'CmdActivitySimpleVO', this.updateView);
    watchBadges(
      this,
      _tlActivityCenterType.flatMap(({ tlRedDotType }) => tlRedDotType),
      this.updateView,
    );
  }

  override onReload({ toPage }: Opening = {}): void {
    // A reload without a page keeps the current one, whereas enter starts at Login.
    this._selectActivityCenterPage = toPage ?? this._selectActivityCenterPage;
    this.updateView();
  }

  /** Each edition has its own name and guests. */
  private showEdition({ name }: CmdActivitySimpleVO): void {
    this.com.tm('name').text = FW.G_W(name);
    const settings = DI.ModelMgr.ModelAct.jsonMap.get('summonFeastConfigRef');
    const { guests = [] } = settingsIn<{ guests: string[] }>(settings);
    // The position in the list picks the seat: the first name goes to guest_0, the second to
    // guest_1.
    for (const [seat, name] of guests.entries()) {
      const guest = this.com.tm(`guest_${seat}`, Clip);
      guest.clip = `figure/${name}/idle/1.5`;
      guest.play();
    }
  }

  private updateView(): void {
    if (!this.hasTables) return;
    const shown = _tlActivityCenterType.filter(({ checkShow }) => checkShow());
    const isChosen = ({ page }: Page) => page === this._selectActivityCenterPage;
    // A request for Eighteen finds no match in the shown pages, so the first of them opens. If no
    // page is shown at all, the requested one is taken from the full list.
    const page = shown.find(isChosen) ?? shown[0] ?? _tlActivityCenterType.find(isChosen);
    // Must be stored before the list is updated, since showPageButton compares each page with it
    // to mark the selected button.
    this._selectActivityCenterPage = page.page;
    this.com.tm('list', List).update(shown);
    this.proxy.switchTab(page.tabClass);
    // updateView also runs when the page stays the same. The event lets an open page, such as the
    // recharge tiers, load its data again.
    DI.DIEvent.dispatchEvent(DIEventType.BANQUET_TAB);
  }

  private showPageButton(
    _index: number,
    key: Component,
    { page, pageName, jsonName, tlRedDotType }: Page,
  ): void {
    key.text = FW.G_W(pageName);
    key.setSelectedPage('select', page === this._selectActivityCenterPage);
    key.setSelectedPage('红点', DI.ModelMgr.ModelRedDot.getIsActive(tlRedDotType));
    // The button's pictures come from the first row of the page's table. An icon "a.png" gives
    // "a01.png" and "a02.png".
    const [first] = DI.ModelMgr.ModelAct.jsonMap.get(jsonName) ?? [];
    const picture = String(first?.icon ?? '').replace('.png', '');
    key.tm('icon2').icon = `${picture}01.png`;
    key.tm('icon').icon = `${picture}02.png`;
  }

  private onClickPageButton(_index: number, _key: Component, { page }: Page): void {
    this._selectActivityCenterPage = page;
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    this.updateView();
  }
}
