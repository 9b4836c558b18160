/*
 * Three task pages share one tab class and one design. Their proxies differ only in the task type
 * and the page name, which the tab reads from `proxy`: init selects the page, and enter gives the
 * type to showTasks for the list. Two listeners keep the tab current, one for the countdown and
 * one that asks for the tasks again when the player's record changes.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskShowType } from '#app/enum/task';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { showTasks } from '#app/widgets/tasks/show-tasks';
import { List } from '#platform/ui/list';

/** Page with tasks for the first days. */
abstract class RechargePreferenceBase extends GameTabProxy {
  abstract readonly taskTpe: TaskShowType;
  /** Page of the design that shows the tasks' name. */
  abstract readonly tabName: string;

  /**
   * Inherited by the three proxies below, which therefore open the same tab class with their own
   * values.
   */
  override getUIClass = () => TabRechargePreferenceBase;
  override getUrl = () => 'ui://开服特惠/组件_开服特惠_兵多将广';
}

export class RechargePreferenceSecondsKillWelfare extends RechargePreferenceBase {
  override readonly taskTpe = TaskShowType.SecondsKillWelfare;
  override readonly tabName = '秒杀福利';
}

export class RechargePreferenceHayFirst extends RechargePreferenceBase {
  override readonly taskTpe = TaskShowType.HayFirst;
  override readonly tabName = '粮草先行';
}

export class RechargePreferenceManyArmy extends RechargePreferenceBase {
  override readonly taskTpe = TaskShowType.ManyArmy;
  override readonly tabName = '兵多将广';
}

class TabRechargePreferenceBase extends GameTab<RechargePreferenceBase> {
  override init(): void {
    this.com.setSelectedPage('类型', this.proxy.tabName);
  }

  override enter(): void {
    const { taskTpe: type } = this.proxy;
    const { ModelTaskShow } = DI.ModelMgr;
    // Registered before showTasks, so that a task list arriving because of that call isn't missed.
    this.listen(DI.DIEvent, DIEventType.TASK_SHOW_LIST, types => {
      // The event names all types that were updated, so changes to other task pages are skipped.
      if (types.includes(type)) {
        showTimeLeft(this, this.com.tm('lb_time'), ModelTaskShow.getEndTimeByType(type));
      }
    });
    showTasks(this, this.com.tm('list', List), type, { hint: '任务未完成' });
    // Tasks can depend on the player's record, such as his level.
    this.listen(DI.CacheMgr.changed, 'CmdPlayerVO', () => void ModelTaskShow.CmdTaskListReqMsg([type]));
  }
}
