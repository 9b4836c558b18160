/*
 * Lists the tasks of two types in two tabs and lets the player claim their rewards. Both task
 * lists are requested while the layer is initialized and again after a payment, and the screen is
 * drawn from what the model holds. The layer draws the badges and the button that leads to the
 * pass, the open tab draws its list, and both do so again on the same two events. The tabs share a
 * base class and differ in the task type, the state they show and where an unclaimable reward
 * leads.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskType } from '#app/enum/campaign';
import { TaskState } from '#app/generated/enums';
import { addTabsByPage } from '#app/widgets/choices/tabs-by-page';
import { hasAchieved, type PassTask, tasksOfList } from '#app/widgets/tasks/pass';
import { showTask } from '#app/widgets/tasks/show-task';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Rewards for the stages of the grassland: the free ones, and those of the paid pass. */
export class GrasslandReward extends GameLayerProxy {
  override getUIClass = () => LayerGrasslandReward;
  override getUrl = () => 'ui://草原挑战/组件_草原挑战_奖励';
}

/**
 * The short names also limit the type of a tab's list to exactly these two values.
 */
const { Grassland_1: free, Grassland_2: paid } = TaskType;

class LayerGrasslandReward extends GameLayer<GrasslandReward> {
  override readonly tables = ['taskRef_47', 'taskRef_48'] as const;
  override readonly closesForOthers = true;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    // Awaited, so that this initialization is not complete before the request for the tasks is.
    await this.load();
  }

  /**
   * Asks for both lists at once and draws nothing itself. Drawing is left to the listeners that
   * are set up in enter.
   */
  private async load(): Promise<void> {
    await DI.ModelMgr.ModelStage.requestCmdTaskList([free, paid]);
  }

  override init(): void {
    addTabsByPage(this, GrasslandRewardNormal, GrasslandRewardSuper);
    this.com.tm('btn_guide').setClick(openCard);
  }

  override enter(): void {
    // A payment may have bought the pass, which changes what can be claimed, so the tasks are
    // asked for again.
    this.listen(DI.Net, 'CmdPayBC', this.load);
    this.listen(DI.DIEvent, DIEventType.TASK_HAS_PAYIINFO_RETURN, this.showState);
    this.listen(DI.DIEvent, DIEventType.MOJIN_TASKTAKE_REWARDRSP, this.showState);
    this.showState();
  }

  private showState(): void {
    const { ModelStage } = DI.ModelMgr;
    this.com.tm('btn_guide').visible = !ModelStage.hasPass(paid);
    this.com.tm('btn_normal').setSelectedPage('红点', hasAchieved(free));
    // Achieved tasks alone are not enough for this badge: without the pass it stays off even when
    // the free tab has one for the same stages.
    this.com.tm('btn_super').setSelectedPage('红点', ModelStage.hasPassReward(paid));
  }
}

function openCard(): void {
  DI.CtrlMgr.CtrlGrassland!.grasslandBuyCard.load();
}

/** Sorting order of the tasks: claimable rewards first, claimed ones last. */
const order = [TaskState.TaskState_Achieved, TaskState.TaskState_Accepted, TaskState.TaskState_Finished];

/**
 * List of the tasks of one type. The state from stateOf is used for both drawing and sorting, so a
 * subclass that overrides it changes the two together and they can't disagree.
 */
abstract class TabGrasslandReward<Proxy extends GameTabProxy> extends GameTab<Proxy> {
  protected abstract readonly type: typeof free | typeof paid;
  /** Called when the player taps the button of a reward that can't be claimed yet. */
  protected abstract go(): void;

  /** State in which a task is shown to the player. */
  protected stateOf({ task }: PassTask): TaskState {
    return task.status;
  }

  override init(): void {
    const claim = (taskRefId: number) => void DI.ModelMgr.ModelStage.requestCmdTaskTakeReward(taskRefId);
    this.com.tm('list', List).initVirtualList(undefined, (_index, row: Component, entry: PassTask) => {
      // The shown state is put into a copy, so the task held by the model keeps its real status.
      const task = { ...entry.task, status: this.stateOf(entry) };
      showTask(this, row, { task, row: entry.row }, { claim, go: () => this.go() });
    });
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.TASK_HAS_PAYIINFO_RETURN, this.showTasks);
    this.listen(DI.DIEvent, DIEventType.MOJIN_TASKTAKE_REWARDRSP, this.showTasks);
    this.showTasks();
  }

  private showTasks(): void {
    // Places follow the shown state: claimable is 0, accepted 1, finished 2. The sort is stable,
    // so tasks in the same state keep their order. In the paid tab without the pass all are in the
    // same state, and the list stays as it came.
    const place = (entry: PassTask) => order.indexOf(this.stateOf(entry));
    const tasks = tasksOfList(this.type).sort((one, other) => place(one) - place(other));
    this.com.tm('list', List).update(tasks);
  }
}

class GrasslandRewardNormal extends GameTabProxy {
  override getUIClass = () => TabGrasslandRewardNormal;
  override getUrl = () => 'ui://草原挑战/组件_草原挑战_奖励_页';
}

class TabGrasslandRewardNormal extends TabGrasslandReward<GrasslandRewardNormal> {
  protected override readonly type = free;

  /** Goes back to the main screen, where the stages are fought. */
  protected override go(): void {
    DI.CtrlMgr.CtrlGrassland!.grasslandReward.unload();
  }
}

class GrasslandRewardSuper extends GameTabProxy {
  override getUIClass = () => TabGrasslandRewardSuper;
  override getUrl = () => 'ui://草原挑战/组件_草原挑战_奖励_页';
}

class TabGrasslandRewardSuper extends TabGrasslandReward<GrasslandRewardSuper> {
  protected override readonly type = paid;

  /** Without the pass no reward can be claimed. */
  protected override stateOf(entry: PassTask): TaskState {
    return DI.ModelMgr.ModelStage.hasPass(paid) ? super.stateOf(entry) : TaskState.TaskState_Accepted;
  }

  protected override go(): void {
    // Without the pass the button leads to the purchase, whatever the task's progress. With it,
    // only more stages help, so the screen closes as in the free tab.
    if (!DI.ModelMgr.ModelStage.hasPass(paid)) openCard();
    else DI.CtrlMgr.CtrlGrassland!.grasslandReward.unload();
  }
}
