/*
 * Picks one task of type PeakDuel and shows it as the grade reward with its claim button. No task
 * state is kept here: `next` reads it from ModelStage on each access, so another call of `show` is
 * enough to display a change.
 */
import { DI } from '#app/controller/di';
import { TaskType } from '#app/enum/campaign';
import { TaskState } from '#app/enum/task';
import type { TaskRow } from '#app/ref/rows/task';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Season rewards for grades. Shows the first that the player hasn't claimed. */
export class GradeReward {
  /** @param refresh - called after a reward was claimed */
  constructor(
    private readonly com: Component,
    private readonly refresh: () => void,
  ) {}

  /** Whether the shown reward can be claimed. */
  get isClaimable(): boolean {
    return this.next.status === TaskState.Achieved;
  }

  show(): void {
    const { com } = this;
    const { row, status } = this.next;
    com.tm('文本_领奖段位').text = FW.G_W(row.name);
    showGoods(com.tm('list_reward', List), row.reward);
    const pages: Partial<Record<TaskState, string>> = {
      [TaskState.Achieved]: '可领取',
      [TaskState.Finished]: '已领取',
    };
    // Any status other than Achieved and Finished gets the page for a reward that can't be claimed
    // yet.
    com.setSelectedPage('段位奖励', pages[status] ?? '不可领取');
    const key = com.tm('按钮_领取');
    key.enabled = this.isClaimable;
    key.setSelectedPage('红点', this.isClaimable);
    key.setClick(() => this.claim(row));
  }

  private get next(): { row: TaskRow; status: TaskState } {
    const { ModelStage } = DI.ModelMgr;
    const rows = DI.Ref[`RefMgrtaskRef_${TaskType.PeakDuel}`].getRefAll();
    const statusOf = ({ taskRefId }: TaskRow) => ModelStage.getCmdTaskVOByRefId(taskRefId)?.status;
    // A task without a status counts as Finished and is passed over: with Finished, none and
    // Achieved, the third row is shown. If all are finished, the last row stays on display, so the
    // table must not be empty.
    const row =
      rows.find(row => (statusOf(row) ?? TaskState.Finished) !== TaskState.Finished) ?? rows.at(-1)!;
    return { row, status: statusOf(row) ?? TaskState.Finished };
  }

  private async claim({ taskRefId }: TaskRow): Promise<void> {
    if (await DI.ModelMgr.ModelStage.requestCmdTaskTakeReward(taskRefId)) this.refresh();
  }
}
