/*
 * Hosts the pages of a beast event as tabs and keeps a list of buttons in step with them. A tap on
 * a button, the `openPage` signal and a reload with a page id all end in `openPage`, which sets
 * `current`, switches the tab and redraws the buttons. `showKey` reads `current` to mark the
 * chosen button, so it has to be set before the list is refreshed. A timer closes the screen once
 * the event is over.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import type { ProxyClass } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { BeastEvent } from './beast-event';

interface Page {
  /** Page id for `signals.turn`. */
  id: number;
  /** Page name in the design's controller. */
  name: string;
  tab: ProxyClass;
  badge: RedDotType;
}

/** Main screen of a beast event, with a button for each page. The parameter is the page to open. Default: the first. */
export abstract class BeastMain extends GameLayerProxy<number | undefined> {
  abstract readonly event: BeastEvent;
  abstract readonly pages: readonly Page[];
  /** Names in the design: the list of buttons, and each button's controllers for its page and red dot. */
  abstract readonly keys: { readonly list: string; readonly name: string; readonly badge: string };

  override getUIClass = () => LayerBeastMain;
}

class LayerBeastMain extends GameLayer<BeastMain> {
  override readonly closesForOthers = true;

  private current!: Page;

  override async initAsync(page?: number): Promise<void> {
    await super.initAsync(page);
    await this.proxy.event.loadTables();
  }

  override init(page?: number): void {
    const { pages, keys } = this.proxy;
    // The tabs have to be added before `openPage` below switches to one of them.
    for (const { tab } of pages) this.proxy.addTab(tab);
    this.com.tm(keys.list, List).init(this, this.showKey, (_index, _key, chosen: Page) => {
      DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
      this.openPage(chosen.id);
    });
    this.com.tm(keys.list, List).update(pages);
    this.openPage(page ?? pages[0].id);
  }

  override enter(): void {
    const { event, pages } = this.proxy;
    this.listen(DI.DIEvent, event.signals.openPage, this.openPage);
    this.listen(DI.DIEvent, DIEventType.GOT_GET_WAY_CALL, this.unload);
    watchBadges(
      this,
      pages.map(({ badge }) => badge),
      this.refreshButtons,
    );
    // The end is noticed by polling, so the screen can outlive the event by up to a second.
    this.toolSet.addTimer(1000, this.leaveAtEnd, this);
  }

  private leaveAtEnd(): void {
    if (!this.proxy.event.isOver()) return;
    DI.showTipFW('活动已结束');
    this.unload();
  }

  /**
   * A reload without a page id leaves the open page as it is.
   */
  override onReload(page?: number): void {
    if (page !== undefined) this.openPage(page);
  }

  private openPage(id: number): void {
    const { pages } = this.proxy;
    // An id that none of the pages has leads to the first page.
    this.current = pages.find(page => page.id === id) ?? pages[0];
    this.proxy.switchTab(this.current.tab);
    this.refreshButtons();
  }

  private refreshButtons(): void {
    const list = this.com.tm(this.proxy.keys.list, List);
    list.selectedIndex = this.proxy.pages.indexOf(this.current);
    list.refreshVirtualList();
  }

  private showKey(_index: number, key: Component, page: Page): void {
    const { name, badge } = this.proxy.keys;
    key.setSelectedPage(name, page.name);
    key.setSelectedPage(badge, DI.ModelMgr.ModelRedDot.getIsActive([page.badge]));
    // Compares the row objects themselves, which works because the list and `current` both take
    // them from `proxy.pages`.
    key.controllers.get('selected')?.setSelectedPage(page === this.current);
  }
}
