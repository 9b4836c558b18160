/*
 * Tab of the task centre with the daily tasks, a button that claims all rewards, and the bar with
 * chests. The task list and the button are left to shared widgets, while the bar is redrawn here
 * whenever the task model reports a change.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskShowType } from '#app/enum/task';
import { claimButtonOf, showClaimAll, showTasks } from '#app/widgets/tasks/show-tasks';
import { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import { ActivityChests } from './activity-chests';

/** Daily tasks, with chests for activity points. */
export class TaskShowDaily extends GameTabProxy {
  override getUIClass = () => TabTaskShowDaily;
  override getUrl = () => 'ui://任务/组件_任务_日常任务';
}

class TabTaskShowDaily extends GameTab<TaskShowDaily> {
  /**
   * The chests are built from this table, so it must be loaded before they are first shown.
   */
  override readonly tables = ['activeRewardRef'] as const;

  private road!: ActivityChests;

  override init(): void {
    this.road = new ActivityChests(this.com);
  }

  override enter(): void {
    const { com, road } = this;
    showTasks(this, com.tm('list_mid', List), TaskShowType.Daily);
    // Passed as a function, so that the chests are checked against the points at the time of the
    // call.
    showClaimAll(this, com.tm('btn_one_reward'), TaskShowType.Daily, () => road.hasClaimable());
    // Both events are needed. A reloaded list brings new points, but opening a chest changes only
    // the opened ids in the cached list and doesn't send `TASK_SHOW_LIST`.
    this.listen(DI.DIEvent, DIEventType.TASK_SHOW_LIST, this.showChests);
    this.listen(DI.DIEvent, DIEventType.TASK_SHOW_ACTIVE_REWARD, this.showChests);
    // Shows what is cached already, without waiting for an event.
    this.showChests();
  }

  override getGuideCom({ refId }: { refId: number }): UIObject | undefined {
    return claimButtonOf(this.com.tm('list_mid', List), refId);
  }

  private showChests(): void {
    this.road.show();
  }
}
