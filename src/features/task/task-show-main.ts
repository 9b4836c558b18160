/*
 * Window of the task centre, with a row of buttons that switches between daily tasks, achievements
 * and training. One table gives each page its tab, its badge and, if it can be locked, the
 * function that must be open. The position in that table is also the index of the button's page
 * and, counted from 1, the number in the button's name, so a new page must fit all of them.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge } from '#app/game/red-dot/show-badge';
import { Component } from '#platform/ui/component';
import { TaskShowAchievement } from './task-show-achievement';
import { TaskShowAdvancedTrain } from './task-show-advanced-train';
import { TaskShowDaily } from './task-show-daily';

/** Daily tasks, achievements, training. */
export type TaskPage = 1 | 2 | 3;

/** In the order of their buttons. */
const tabs = [
  { tab: TaskShowDaily, badge: RedDotType.RDTaskDaily },
  { tab: TaskShowAchievement, badge: RedDotType.RDTaskAchievement },
  {
    tab: TaskShowAdvancedTrain,
    badge: RedDotType.RDTaskAdvanceTrailAll,
    needed: eCARD_FUNCTION_TYPE.Advanced_Target,
  },
];

/** Task centre. Can be opened with a page. */
export class TaskShowMain extends GameLayerProxy<TaskPage | undefined> {
  override getUIClass = () => LayerTaskShowMain;
  override getUrl = () => 'ui://任务/组件_任务_主界面';
}

class LayerTaskShowMain extends GameLayer<TaskShowMain> {
  override readonly closesForOthers = true;

  private keys!: Component;

  /**
   * `page` counts from 1 and the controller from 0, so page 3 selects index 2.
   */
  override init(page: TaskPage = 1): void {
    this.keys = this.com.tm('com_tab', Component);
    for (const { tab } of tabs) this.proxy.addTab(tab);
    const pages = this.keys.tmc('页签');
    pages.selectedIndex = page - 1;
    // Listens only after the first page has been selected, and then shows that page itself. This
    // way the first page doesn't depend on a change being reported, which matters if its index was
    // selected already.
    pages.onChanged(this.showPage, this);
    this.showPage();
  }

  override enter(): void {
    for (const [index, { badge }] of tabs.entries()) showBadge(this, this.keys.tm(`btn_${index + 1}`), badge);
  }

  /** Shows the selected page. Returns to the previous one if it is still locked. */
  private showPage(): void {
    const pages = this.keys.tmc('页签');
    // Only the training has `needed`, so the other two pages are never refused.
    const { tab, needed } = tabs[pages.selectedIndex];
    if (needed && !DI.ModelMgr.ModelTask.checkOpen(needed)) pages.selectedIndex = pages.previousIndex;
    else this.proxy.switchTab(tab);
  }
}
