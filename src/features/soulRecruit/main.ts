/*
 * Shows the event's tabs with a list of keys to switch between them. Each change of page goes
 * through `showPage`, which stores the number, redraws the keys and switches the tab, so that keys
 * and tab agree. A changed badge redraws the keys without touching the tab. Shortly after midnight
 * the screen checks whether the event is over and closes if so.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { loadEvent } from '#app/game/festival/load-event';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { SoulRecruitChange } from './exchange';
import { SoulRecruitGive } from './gifts';
import { SoulRecruitGift } from './packs';
import { SoulRecruitLottery } from './souls';
import { SoulRecruitRefName, soulEvent } from './table-names';
import { SoulRecruitTask } from './tasks';
import { SoulRecruitPary } from './treasures';

/**
 * `page` is the number that callers pass and also the name of the key's page in the component. It
 * isn't the index: the numbers skip 3, so the exchange is page 5 at index 4.
 */
const pages = [
  { page: 0, tab: SoulRecruitLottery, badge: RedDotType.RDSoulRecruitLottery },
  { page: 1, tab: SoulRecruitGift, badge: RedDotType.RDSoulRecruitGift },
  { page: 2, tab: SoulRecruitGive, badge: RedDotType.RDSoulRecruitGive },
  { page: 4, tab: SoulRecruitTask, badge: RedDotType.RDSoulRecruitTask },
  { page: 5, tab: SoulRecruitChange, badge: RedDotType.RDSoulRecruitChange },
  { page: 6, tab: SoulRecruitPary, badge: RedDotType.RDSoulRecruitPray },
] as const;

type Page = (typeof pages)[number];

/**
 * Where a player who wants more draw tickets is sent.
 */
const packsPage = 1;
/** Milliseconds after midnight before checking whether the event is over. */
const endCheckDelay = 20_000;

/** Soul recruitment event. Can be opened with a page; keeps its page without one or with 0. */
export class SoulRecruitMain extends GameLayerProxy<number | undefined> {
  override getUIClass = () => LayerSoulRecruitMain;
  override getUrl = () => 'ui://魂将招募/魂将招募_主界面';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerSoulRecruitMain extends GameLayer<SoulRecruitMain> {
  override readonly tables = ['payChannelRef'] as const;
  override readonly closesForOthers = true;

  private page = 0;

  /** Loads the event first, so that the first page opens complete. */
  override async initAsync(page: number | undefined): Promise<void> {
    await super.initAsync(page);
    await loadEvent(soulEvent, SoulRecruitRefName.SoulRecruitConfigRef);
  }

  override init(): void {
    for (const { tab } of pages) this.proxy.addTab(tab);
    // The first callback draws a key, the second answers a tap on it.
    this.com.tm('list_tab', List).init(this, this.showKey, (_index, _key, { page }: Page) => {
      DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
      this.showPage(page);
    });
  }

  override enter(page = 0): void {
    this.whenDayBegins(this.checkEnd, endCheckDelay);
    this.listen(DI.DIEvent, DIEventType.GOT_GET_WAY_CALL, this.closeAll);
    this.listen(DI.DIEvent, DIEventType.SOUL_RECRUIT_CHANGE_PAGE, () => this.showPage(packsPage));
    // Uses `||` and not `??`, because 0 must fall back to the stored page as well. On a new screen
    // that is 0, the page with the draws.
    this.showPage(page || this.page);
    watchBadges(
      this,
      pages.map(({ badge }) => badge),
      this.showButtons,
    );
  }

  override onReload(page = 0): void {
    // An open screen that is asked for page 0 stays where it is: with page 5 stored, `0 || 5`
    // gives 5.
    this.showPage(page || this.page);
  }

  /**
   * Stores the page before the keys are redrawn, since `showKey` compares with it to mark the
   * chosen one. A number that `pages` doesn't have leaves the running tab in place.
   */
  private showPage(page: number): void {
    this.page = page;
    this.showButtons();
    const chosen = pages.find(each => each.page === page);
    if (chosen) this.proxy.switchTab(chosen.tab);
  }

  /**
   * The rows are constant; passing them again makes the list draw the badges and the mark anew.
   */
  private showButtons(): void {
    this.com.tm('list_tab', List).update(pages);
  }

  private showKey(_index: number, key: Component, { page, badge }: Page): void {
    key.setSelectedPage('类型', String(page));
    key.setSelectedPage('红点', DI.ModelMgr.ModelRedDot.getIsActive([badge]));
    key.setSelectedPage('选中', page === this.page);
  }

  /**
   * The event is over if the model no longer has it or its end has been reached, the exact second
   * included. With a day left, the check at midnight does nothing and the screen stays open.
   */
  private checkEnd(): void {
    const { ModelSoulRecruit, ModelTime } = DI.ModelMgr;
    const isOver = !ModelSoulRecruit.actVO || ModelSoulRecruit.endTime <= ModelTime.serverTime;
    if (!isOver) return;
    DI.showTipFW('活动已结束');
    this.closeAll();
  }

  /**
   * Closes through the controller instead of unloading just this layer.
   */
  private closeAll(): void {
    DI.CtrlMgr.CtrlSoulRecruit!.closeAllLayer();
  }
}
