/*
 * Tab of the task centre with the achievements. `showTasks` loads and fills the list on entering,
 * and the guide gets the claim button of a task from that same list, so both must name `list_mid`.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { TaskShowType } from '#app/enum/task';
import { claimButtonOf, showTasks } from '#app/widgets/tasks/show-tasks';
import { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';

/** Achievements. */
export class TaskShowAchievement extends GameTabProxy {
  override getUIClass = () => TabTaskShowAchievement;
  override getUrl = () => 'ui://任务/组件_任务_成就';
}

class TabTaskShowAchievement extends GameTab<TaskShowAchievement> {
  override enter(): void {
    showTasks(this, this.com.tm('list_mid', List), TaskShowType.Achievement, { anyLevel: true });
  }

  override getGuideCom({ refId }: { refId: number }): UIObject | undefined {
    return claimButtonOf(this.com.tm('list_mid', List), refId);
  }
}
