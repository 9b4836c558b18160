/*
 * Shows the days of a table as cells, each with its task's state, and lets the player claim the
 * gifts of days that are reached. Data flows one way: `refresh` loads the table and asks the
 * server for the task records, then `show` sets the cells and the shared button from both. `claim`
 * changes nothing on the screen itself but sends the request and runs `refresh` again. The popup
 * with the goods comes from the event that `enter` listens to.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskState } from '#app/enum/task';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import type { CmdTaskVO } from '#app/generated/messages';
import type { TaskRow } from '#app/ref/rows/task';
import { fillCell } from '#app/widgets/goods/show-goods';
import type { Component } from '#platform/ui/component';

/** Page with a gift for each day of a festival on which the player logs in. */
export abstract class FestivalLoginPage extends GameTabProxy {
  abstract readonly type: CmdActivityTypeEnum;
  /** Table of the days. Each day is a task. */
  abstract readonly table: string;

  override getUIClass = () => TabFestivalLogin;
}

class TabFestivalLogin extends GameTab<FestivalLoginPage> {
  override init(): void {
    // The button stays off until the first answer, because only `show` gives it a day to claim.
    this.com.tm('btn_sign').enabled = false;
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.BACK_SERVER_GET_ACT_TASK, ({ reward }) => {
      DI.CtrlMgr.CtrlTip.showRewardGet(reward.tlCmdGoods);
    });
    this.whenDayBegins(this.refresh, 1500);
    void this.refresh();
  }

  private async refresh(): Promise<void> {
    const { ModelAct } = DI.ModelMgr;
    const { type, table } = this.proxy;
    const days = await ModelAct.tableOf<TaskRow>(type, table);
    // The request takes the id stored with the table, so rows and records belong to the same
    // event. No request goes out if the table did not load.
    const answer = days && (await ModelAct.cmdActivityTaskInfoReqMsg(days.actId, table));
    // The page can be closed during either wait, and its components must not be touched after
    // that.
    if (answer && this.isValid) this.show(days, answer.task);
  }

  private show(days: readonly TaskRow[], records: readonly CmdTaskVO[]): void {
    // A day without a record counts as accepted, so it is neither claimable nor marked as taken.
    const statusOf = ({ taskRefId }: TaskRow) =>
      records.find(record => record.taskRefId === taskRefId)?.status ?? TaskState.Accepted;
    for (const [at, day] of days.entries()) this.showDay(at, day, statusOf(day));

    // The first claimable day in table order. With the states finished, achieved, achieved, a tap
    // claims the second day, and the refresh then offers the third.
    const next = days.find(day => statusOf(day) === TaskState.Achieved);
    const key = this.com.tm('btn_sign');
    // Hidden once all days are finished, and also if the table has no rows.
    key.visible = days.some(day => statusOf(day) !== TaskState.Finished);
    key.enabled = !!next;
    key.setSelectedPage('红点', !!next);
    key.setClick(() => next && this.claim(next));
  }

  /** Skips days for which the design has no cell. */
  private showDay(at: number, day: TaskRow, status: TaskState): void {
    const cell = this.com.find(`item_${at}`) as Component | undefined;
    if (!cell) return;
    const isOpen = status === TaskState.Achieved;
    cell.setSelectedPage('已领取', status === TaskState.Finished);
    cell.setSelectedPage('红点', isOpen);
    fillCell(cell.tm('com_icon'), day.reward[0], !isOpen);
    cell.setClick(() => isOpen && this.claim(day));
  }

  private claim({ taskRefId }: TaskRow): void {
    const { ModelAct } = DI.ModelMgr;
    const { table } = this.proxy;
    const actId = ModelAct.jsonMap.get(table)?.actId ?? '';
    // Blocks further taps until the days are updated.
    void this.askOnce(async () => {
      await ModelAct.cmdActivityTaskTakeRewardReqMsg(actId, table, taskRefId);
      await this.refresh();
    });
  }
}
