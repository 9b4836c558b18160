/*
 * Shows the adviser's level, the experience towards the next one and the tasks, with claimable
 * ones on top. `update` asks the server for the progress, joins it to the table rows and then
 * redraws list, level and reset time together. Claiming a task only sends the request here and
 * leaves the redraw to a later `update`, whereas a successful level-up calls `update` itself.
 */
import { DI } from '#app/controller/di';
import { TaskShowType, TaskState } from '#app/enum/task';
import type { CmdTaskVO } from '#app/generated/messages';
import type { TaskRow } from '#app/ref/rows/task';
import { TimeUtil } from '#app/utils/time-util';
import { fillCell } from '#app/widgets/goods/show-goods';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import type { AnyView } from '#framework/ui/ui-base';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { LordHelpRecord } from './lord-help-record';
import { showSmallGoods } from './show-small-goods';

interface ShownTask {
  row: TaskRow;
  /** `undefined` for a task that the server doesn't list. It counts as done. */
  task: CmdTaskVO | undefined;
}

/** Task states in the order of the list. */
const states = ['可领取', '未完成', '已领取'] as const;

/** Page with the adviser's level and tasks. */
export class AssistTasks {
  constructor(
    private readonly view: AnyView,
    private readonly com: Component,
  ) {
    com.tm('list_task', List).initVirtualList(this, this.taskRender);
    com.tm('btn_show').setClick(() => view.proxy.addPanel(LordHelpRecord));
    com.tm('btn_up').setClick(() => this.levelUp());
  }

  async update(): Promise<void> {
    const answer = await DI.ModelMgr.ModelTaskShow.CmdTaskListReqMsg([TaskShowType.LordAssist]);
    if (!answer || !this.view.isValid) return;
    // The table leads the join, so a task that is missing from the answer still gets a row.
    const tasks = DI.Ref.RefMgrtaskRef_56.getRefAll().map(row => ({
      row,
      task: answer.task.find(({ taskRefId }) => taskRefId === row.taskRefId),
    }));
    // Each task has exactly one of the three states, so none is lost or listed twice, and the
    // table's order is kept within a state. Tasks A (未完成), B (可领取) and C (已领取) come out as B, A,
    // C.
    this.com
      .tm('list_task', List)
      .update(states.flatMap(state => tasks.filter(each => stateOf(each) === state)));
    this.showLevel();
    showTimeLeft(this.view, this.com.tm('lb_resetTime'), answer.endTime ?? 0, {
      // With no time left the label is emptied, rather than showing the suffix alone.
      write: left => (left ? `${TimeUtil.timeSec2HMSStr22(left)}${FW.G_W('后重置')}` : ''),
    });
  }

  private showLevel(): void {
    const { com } = this;
    const { ModelLord } = DI.ModelMgr;
    const experience = ModelLord.getAssistExperience();
    const next = ModelLord.getNextAssistLevel();
    com.tm('com_next').visible = !!next;
    // At the highest level there is nothing to loop over. The cells keep their old goods, which
    // the hidden `com_next` covers.
    for (const [at, goods] of (next?.reward ?? []).entries()) fillCell(com.tm2(`com_next.item${at}`), goods);
    const bar = com.tm('prog_exp', ProgressBar);
    // The maximum has to be set first, because the value is read back from it at the highest
    // level. There both are 1, which fills the bar.
    bar.max = next?.needExp ?? 1;
    bar.value = next ? experience : bar.max;
    com.tm('btn_up').setSelectedPage('红点', ModelLord.canUpHelpLevel());
    com.tm('lb_level').text = String(ModelLord.getAssistLevel());
    com.tm('lb_score').text = next
      ? `${FW.G_W('升级积分: ')}${experience}/${next.needExp}`
      : FW.G_W('已满级');
  }

  private async levelUp(): Promise<void> {
    // Nothing is redrawn if the server gave no answer or the view has gone in the meantime.
    if ((await DI.ModelMgr.ModelLord.reqAssistLevelUp()) && this.view.isValid) void this.update();
  }

  private taskRender(_index: number, row: Component, shown: ShownTask): void {
    const { taskRefId, name, desc, count = 0, reward, targetLocation } = shown.row;
    const { ModelTaskShow, ModelTask } = DI.ModelMgr;
    const state = stateOf(shown);
    row.setSelectedPage('状态', state);
    // A task that the server doesn't list shows its full count as progress: with a `count` of 3
    // the title ends in (3/3).
    row.tm('title').text = `${FW.G_W(desc || name)}(${shown.task?.progress ?? count}/${count})`;
    showSmallGoods(row.tm('list_reward', List), reward);
    row.tm('btn_get').setSelectedPage('红点', state === '可领取');
    row.tm('btn_get').setClick(() => ModelTaskShow.CmdTaskTakeRewardReqMsg(taskRefId));
    row.tm('btn_go').setClick(() => {
      // A tap does nothing for a task without a target.
      if (targetLocation) void ModelTask.openFuncByJumpId(targetLocation);
    });
  }
}

/**
 * `Achieved` means that the reward is waiting. Both `Finished` and a missing task give '已领取', and
 * every other status gives '未完成'.
 */
function stateOf({ task }: ShownTask): (typeof states)[number] {
  if (task?.status === TaskState.Achieved) return '可领取';
  return task && task.status !== TaskState.Finished ? '未完成' : '已领取';
}
