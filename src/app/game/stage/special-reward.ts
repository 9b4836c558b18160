/*
 * Fills the card from the current chapter task and its table row, and claims the reward when the
 * player taps it. Both methods read the task from `ModelStage` anew, so the card keeps no state of
 * its own. After a claim, the main info is requested again; `take` doesn't redraw the card itself,
 * `show` does that.
 */
import { DI } from '#app/controller/di';
import { TaskState } from '#app/enum/task';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';

/** Card with the special reward for winning whole chapters. A tap claims it and shows the next one. */
export class SpecialReward {
  constructor(private readonly card: Component) {
    card.setClick(this.take, this);
  }

  show(): void {
    const { card } = this;
    const { ModelRedDot, ModelStage } = DI.ModelMgr;
    const task = ModelStage.MainStageCompleteTask;
    const row = task && DI.Ref.RefMgrtaskRef_18.getRef('taskRefId', task.taskRefId);
    // Hidden without a task, without a table row for it, or once the reward has been claimed.
    card.visible = !!row && task.status !== TaskState.Finished;
    if (!row || !card.visible) return;

    const target = Number(row.finishCondition?.target);
    const isAchieved = task.status === TaskState.Achieved;
    const icon = card.tm('com_icon', ViewGoods);
    icon.updateByCmdGoods(row.reward[0]);
    icon.showTips = !isAchieved;
    card.tm('ld_title').icon = ResourceMgr.handlePath(row.icon ?? '');
    card.tm('lb_desc').text = StringUtil.format(FW.G_W('通关[color=#00ff00]{0}[/color]章送'), target);
    card.tm('lb_pb').text = `${task.progress}/${target}`;
    // The bar takes a percentage: 3 of 5 chapters give 60.
    card.tm('pb_exp', ProgressBar).value = (Number(task.progress) / target) * 100;
    card.setSelectedPage('状态', isAchieved ? '可领取' : '不可领取');
    card.setSelectedPage('红点', ModelRedDot.getIsActive([RedDotType.RDTaskSpecialReward]));
  }

  private async take(): Promise<void> {
    const { ModelStage } = DI.ModelMgr;
    const task = ModelStage.MainStageCompleteTask;
    // Also returns if there is no task, because `undefined` differs from `Achieved`.
    if (task?.status !== TaskState.Achieved) return;
    // A refused claim leaves the task achieved, so the player can tap again.
    if (!(await ModelStage.requestCmdTaskTakeReward(task.taskRefId))) return;
    // The request marks only the task that the model has stored under this id, so the object read
    // here is marked as well.
    task.status = TaskState.Finished;
    await ModelStage.requestCmdMainInfo();
  }
}
