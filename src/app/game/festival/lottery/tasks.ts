/*
 * Lists the rewards for numbers of draws with their progress, and lets the player claim those that
 * are reached. `refresh` joins the table rows with the server's task records by `taskRefId`, and
 * `showTask` draws one such pair. A claim returns through an event: `claim` only sends the
 * request, and the listener set in `enter` shows the goods and refreshes the list.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskState } from '#app/enum/task';
import type { CmdTaskVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { fillCell } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';
import type { ProgressBar } from '#platform/ui/progress-bar';
import type { FestivalLottery } from './lottery';

/** Popup with rewards for numbers of draws. */
export abstract class DrawTaskWindow extends GamePanelProxy {
  abstract readonly lottery: Pick<FestivalLottery, 'type' | 'tables'>;

  override getUIClass = () => PanelDrawTasks;
}

interface DrawTask {
  taskRefId: number;
  /** Number of draws needed. */
  count: number;
  desc: string;
  reward: Goods[];
}

interface Shown {
  row: DrawTask;
  /** `undefined` if the server reports no progress. */
  task: CmdTaskVO | undefined;
}

class PanelDrawTasks extends GamePanel<DrawTaskWindow> {
  private get list(): List {
    // The festivals' designs name the list differently. `showTask` likewise tries one name and
    // then another for the bar and the title.
    return (this.com.find('list_task') ?? this.com.tm('list_reward')) as List;
  }

  override init(): void {
    this.list.initVirtualList(this, this.showTask);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.BACK_SERVER_GET_ACT_TASK, ({ reward }) => {
      DI.CtrlMgr.CtrlTip.showRewardGet(reward.tlCmdGoods);
      // Moves the claimed row to the end and turns its button off.
      void this.refresh();
    });
    void this.refresh();
  }

  private async refresh(): Promise<void> {
    const { ModelAct } = DI.ModelMgr;
    const { type, tables } = this.proxy.lottery;
    const rows = await ModelAct.tableOf<DrawTask>(type, tables.tasks);
    const answer = rows && (await ModelAct.cmdActivityTaskInfoReqMsg(rows.actId, tables.tasks));
    // Without an answer the list keeps what it shows. The popup may also have been closed during
    // the wait.
    if (!answer || !this.isValid) return;
    const shown = rows.map((row): Shown => {
      return { row, task: answer.task.find(({ taskRefId }) => taskRefId === row.taskRefId) };
    });
    // Claimed rewards go to the end. If task 1 is taken and 3 and 2 are not, the order is 2, 3, 1.
    // Taken rows keep their table order among themselves.
    const open = shown.filter(each => !isTaken(each));
    this.list.update([
      ...open.toSorted((a, b) => a.row.taskRefId - b.row.taskRefId),
      ...shown.filter(isTaken),
    ]);
  }

  private showTask(_index: number, com: Component, shown: Shown): void {
    const { row, task } = shown;
    // A row without a record counts as no draws, so a reward for 30 draws shows 0/30 and its
    // button stays off.
    const progress = Number(task?.progress ?? 0);
    fillCell(com.tm('com_icon'), row.reward[0]);
    const bar = (com.find('pro_exp') ?? com.tm('pro_times')) as ProgressBar;
    bar.max = row.count;
    bar.value = progress;
    // Optional: a design without this label shows the bar alone.
    const numbers = com.find('lb_prop');
    if (numbers) numbers.text = `${progress}/${row.count}`;
    (com.find('lb_desc') ?? com.tm('lb_title')).text = FW.G_W(row.desc);
    // The server's status decides whether the reward can be claimed, not a comparison of progress
    // and count.
    const isReached = task?.status === TaskState.Achieved;
    com.setSelectedPage('已领取', isTaken(shown));
    com.setSelectedPage('可领取', isReached);
    const key = com.tm('btn_get');
    key.enabled = isReached;
    key.setClick(() => this.claim(row.taskRefId));
  }

  /**
   * Takes the event's id from the loaded table, as `refresh` does for its question.
   */
  private claim(taskRefId: number): void {
    const { ModelAct } = DI.ModelMgr;
    const { tasks } = this.proxy.lottery.tables;
    void ModelAct.cmdActivityTaskTakeRewardReqMsg(ModelAct.jsonMap.get(tasks)?.actId ?? '', tasks, taskRefId);
  }
}

/**
 * False for a row without a record, so such rows stay among the open ones.
 */
const isTaken = ({ task }: Shown): boolean => task?.status === TaskState.Finished;
