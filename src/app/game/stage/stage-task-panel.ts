import { GamePanel } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { TaskType } from '#app/enum/campaign';
import { TaskState } from '#app/enum/task';
import type { CmdTaskVO } from '#app/generated/messages';
import { showGoods } from '#app/widgets/goods/show-goods';
import { claimableTasks, type PassTask } from '#app/widgets/tasks/pass';
import { StringUtil } from '#framework/string-util';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Values of `kind` for `getCmdTaskVOProgressData`. */
const kinds = { [TaskType.STAGE]: 0, [TaskType.HEROSTAR]: 1 } as const;

/**
 * Base class of panels with unfinished tasks. Each has a button that claims its reward or opens the screen where it is
 * done.
 */
export abstract class StageTaskPanel<Proxy extends AnyProxy> extends GamePanel<Proxy> {
  override readonly closesForOthers = true;

  /** List of the tasks. Request it before opening the panel. */
  protected abstract readonly type: TaskType.STAGE | TaskType.HEROSTAR;

  private list!: List;

  /** Opens the screen where the tasks are done. */
  protected abstract onClickGo(): void;

  override async preloadRefs(): Promise<void> {
    await DI.Ref.preload(`taskRef_${this.type}`, 'equipmentRef');
  }

  override init(): void {
    this.list = this.com.tm('list_task', List);
    this.list.initVirtualList(this, this.renderTaskListItem);
    this.updateView();
  }

  private updateView(): void {
    const tasks = claimableTasks(this.type);
    this.list.update(tasks);
    this.com.setSelectedPage('有无', tasks.length > 0);
  }

  private renderTaskListItem(_index: number, item: Component, { row, task }: PassTask): void {
    const progress = DI.ModelMgr.ModelStage.getCmdTaskVOProgressData(task, kinds[this.type]);
    const numbers = StringUtil.format('（{0}/{1}）', progress?.progress, progress?.progressTarget);
    item.tm('text_title').text = row.name + numbers;
    item.setSelectedPage('可领取', task.status === TaskState.Achieved);
    item.tm('btn_get').setSelectedPage('红点', '有');
    item.tm('btn_get').setClick(() => this.onClickGet(task));
    item.tm('btn_go').setClick(() => this.onClickGo());
    showGoods(item.tm('list_reward', List), row.reward);
  }

  private async onClickGet({ taskRefId }: CmdTaskVO): Promise<void> {
    await DI.ModelMgr.ModelStage.requestCmdTaskTakeReward(taskRefId);
    if (this.isValid) this.updateView();
  }
}
