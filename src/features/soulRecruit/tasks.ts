/*
 * Lists the daily tasks, and shows chests that open as the score grows. `refresh` asks for the
 * records of the chests, takes the score from their progress, and redraws the chests, the total
 * and the bar. A claim does not wait for its own answer: the answer arrives as an event, on which
 * `onClaimed` shows the reward and refreshes. Bought points and a new day lead to `refresh` too.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskState } from '#app/enum/task';
import type { CmdActivityTaskTakeRewardRspMsg, CmdTaskVO } from '#app/generated/messages';
import type { TaskRow } from '#app/ref/rows/task';
import { showEventTasks } from '#app/widgets/offers/show-event-tasks';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { SoulRecruitRefName, soulEvent } from './table-names';

const { SoulRecruitTaskRef: taskTable, SoulRecruitBoxTaskRef: boxTable } = SoulRecruitRefName;

/** Daily tasks, and chests for their points. */
export class SoulRecruitTask extends GameTabProxy {
  override getUIClass = () => TabSoulRecruitTask;
  override getUrl = () => 'ui://魂将招募/组件_日常任务';
}

class TabSoulRecruitTask extends GameTab<SoulRecruitTask> {
  private score = 0;
  /**
   * Highest target among the chests that have a place in the design. `buyScore` measures the
   * missing points against it.
   */
  private topScore = 0;

  override init(): void {
    this.com.tm('btn_buy').setClick(this.buyScore, this);
  }

  override enter(): void {
    showEventTasks(this, this.com.tm('list_task', List), soulEvent, taskTable, { isProgressInTitle: true });
    this.listen(DI.DIEvent, DIEventType.BACK_SERVER_GET_ACT_TASK, this.onClaimed);
    this.listen(DI.DIEvent, DIEventType.SOUL_RECRUIT_BUY_SUIT, this.refresh);
    this.whenDayBegins(this.refresh, 2000);
    void this.refresh();
  }

  /** Shows the reward of chests only. The list shows those of its tasks. */
  private onClaimed({ task, reward }: CmdActivityTaskTakeRewardRspMsg): void {
    // The event comes for tasks of the list as well, so the id is looked up among the chests. An
    // answer without a task matches none.
    if (this.boxes.some(({ taskRefId }) => taskRefId === task[0]?.taskRefId)) {
      DI.CtrlMgr.CtrlTip.showRewardGet(reward.tlCmdGoods);
    }
    void this.refresh();
  }

  private get boxes(): readonly TaskRow[] {
    return DI.ModelMgr.ModelSoulRecruit.getRefByName(boxTable);
  }

  private async refresh(): Promise<void> {
    const { ModelAct, ModelSoulRecruit } = DI.ModelMgr;
    const answer = await ModelAct.cmdActivityTaskInfoReqMsg(ModelSoulRecruit.actId, boxTable);
    if (!answer || !this.isEnter) return;
    // The highest progress of any chest counts as the score: 40, 60 and 60 give 60. The leading 0
    // keeps an empty answer from giving -Infinity.
    this.score = Math.max(0, ...answer.task.map(({ progress }) => Number(progress)));
    // Reset before the loop, since `showBox` can only raise it. The bar reads it afterwards.
    this.topScore = 0;
    for (const box of this.boxes) this.showBox(box, answer.task);
    this.com.tm('lb_count').text = String(this.score);
    const bar = this.com.tm('pro_exp', ProgressBar);
    bar.max = this.topScore;
    bar.value = this.score;
  }

  /** Ignores chests that the design has no place for. */
  private showBox({ taskRefId, finishCondition, reward }: TaskRow, records: readonly CmdTaskVO[]): void {
    const key = this.com.find(`btn_box_${taskRefId}`) as Component | undefined;
    if (!key) return;
    const { target = 0 } = finishCondition ?? {};
    // A chest without a record has no status and is shown as not completed.
    const status = records.find(task => task.taskRefId === taskRefId)?.status;
    const isOpen = status === TaskState.Achieved;
    const isTaken = status === TaskState.Finished;
    this.topScore = Math.max(this.topScore, target);
    key.setSelectedPage('状态', isTaken ? '已领取' : isOpen ? '可领取' : '未完成');
    this.com.tm2(`img_hide_${taskRefId}`).visible = !isTaken;
    this.com.tm2(`lb_box_${taskRefId}`).text = String(target);
    // Set again on each refresh, so that a click follows the latest status. Chests that are still
    // closed or already taken show their contents instead.
    key.setClick(() => (isOpen ? this.claim(taskRefId) : DI.CtrlMgr.CtrlSoulRecruit!.showBoxLayer(reward)));
  }

  private claim(taskRefId: number): void {
    const { ModelAct, ModelSoulRecruit } = DI.ModelMgr;
    void ModelAct.cmdActivityTaskTakeRewardReqMsg(ModelSoulRecruit.actId, boxTable, taskRefId);
  }

  private buyScore(): void {
    // A top of 100 and a score of 70 ask for 30 points. Once the top is reached, or before the
    // first answer while both are 0, only the tip appears.
    const missing = this.topScore - this.score;
    if (missing > 0) DI.CtrlMgr.CtrlSoulRecruit!.buyScore(missing);
    else DI.showTipFW('已达到购买次数上限');
  }
}
