/*
 * Shows the manual's chapters as a list of marks, with the chosen chapter beside it. The screen
 * starts hidden, requests the tasks on entering, and appears when the model reports their arrival.
 * Both that event and a rise in level lead to `showChapters`, which works out the visible
 * chapters, the choice and the scroll position. Chapters are compared by identity, so `chosen`,
 * `scrolledTo` and `last` must be row objects from the table.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { RefRow } from '#app/ref/ref-rows';
import { ResourceMgr } from '#engine/resource-mgr';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { isDone, isReady } from './chapter-tasks';
import { showChapter } from './show-chapter';

type Chapter = RefRow<'manualRef'>;

/** The manual: introduces the game's functions, and rewards the player for trying them. */
export class SystemTask extends GameLayerProxy {
  override getUIClass = () => LayerSystemTask;
  override getUrl = () => 'ui://系统手册/组件_系统手册';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** Number of locked chapters in the list. The last of them can't be opened. */
const lockedShown = 3;

/**
 * Runs for many chapters on each redraw, so it must not show tips.
 */
const isOpen = ({ functionOpenId }: Chapter) => DI.ModelMgr.ModelTask.checkOpen(functionOpenId, false);
/**
 * A locked chapter gets no badge, even if its task is ready.
 */
const hasReward = (chapter: Chapter) => isOpen(chapter) && isReady(chapter.refId);

class LayerSystemTask extends GameLayer<SystemTask> {
  override readonly tables = ['manualRef', 'manualTaskRef', 'functionOpenRef'] as const;

  private list!: List;
  /**
   * Set by the first `showChapters`, and from then on changed only by a tap.
   */
  private chosen: Chapter | undefined;
  /** Chapter to which the list has scrolled by itself. */
  private scrolledTo: Chapter | undefined;
  /** The locked chapter at the end of the list. */
  private last: Chapter | undefined;

  override init(): void {
    // Also tells `ask` whether an answer came, as only `onInfos` makes the screen visible.
    this.com.visible = false;
    this.list = this.com.tm('list', List);
    this.list.initVirtualList(this, this.showMark, this.onClickMark);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.PLAYER_LEVEL_UP, this.showChapters);
    this.listen(DI.DIEvent, DIEventType.SYSTEM_TASK_INFOS_RETURN, this.onInfos);
    void this.ask();
  }

  /** Requests the tasks. Closes the screen if the server doesn't answer. */
  private async ask(): Promise<void> {
    await DI.ModelMgr.ModelTask.cmdManualListReqMsg();
    // The player may have closed the screen during the request, hence `isValid`.
    if (this.isValid && !this.com.visible) this.unload();
  }

  private onInfos(): void {
    this.com.visible = true;
    this.showChapters();
  }

  private showChapters(): void {
    const all = DI.Ref.RefMgrmanualRef.getRefAll().toSorted((a, b) => a.order - b.order);
    // If the fifth chapter and all after it are locked, `last` is the seventh and seven are shown.
    // With fewer than three locked chapters it is undefined, and all are shown.
    this.last = all.filter(chapter => !isOpen(chapter))[lockedShown - 1];
    const shown = this.last ? all.slice(0, all.indexOf(this.last) + 1) : all;
    // Stays with the chosen chapter while it has a reward, otherwise takes the first shown one
    // that has.
    const rewarding = this.chosen && hasReward(this.chosen) ? this.chosen : shown.find(hasReward);
    this.chosen ??= rewarding ?? shown[0];
    this.list.update(shown);
    // After claiming a reward, scroll to the next one.
    const aim = rewarding ?? this.chosen;
    // Scrolls only when the aim changes, so a redraw after a rise in level leaves the list where
    // the player put it. The list must have its new rows first, since the index refers to them.
    if (aim !== this.scrolledTo) this.list.scrollToView(shown.indexOf(aim));
    this.scrolledTo = aim;
    showChapter(this, this.chosen);
  }

  private showMark(_index: number, mark: Component, chapter: Chapter): void {
    const { refId, functionOpenId, icon } = chapter;
    const isUnlocked = isOpen(chapter);
    mark.tm('img_logo').icon = ResourceMgr.handlePath(icon);
    mark.tm('lb_lb').text = DI.ModelMgr.ModelTask.checkOpen(functionOpenId, false, true, true);
    mark.setSelectedPage('选中', chapter === this.chosen);
    mark.setSelectedPage('解锁', !isUnlocked);
    mark.setSelectedPage('红点', hasReward(chapter));
    mark.setSelectedPage('完成', isUnlocked && isDone(refId));
  }

  private onClickMark(_index: number, _mark: Component, chapter: Chapter): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    if (chapter === this.last) {
      DI.showTipFW('提升等级可解锁更多系统');
      return;
    }
    this.chosen = chapter;
    // Redraws the marks, so that the selection moves from the old chapter to the new one.
    this.list.refreshVirtualList();
    showChapter(this, chapter);
  }
}
