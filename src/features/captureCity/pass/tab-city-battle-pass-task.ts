/*
 * Lists the daily or weekly tasks of the pass, with a countdown to their restart. One request
 * fetches both kinds, and the selected page decides which are shown and which deadline counts. The
 * list is refreshed when armies or badges change, after a reward is taken, and when the proxy
 * receives a purchase record. Each refresh sorts the tasks before it draws them.
 */
import { GameTab } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { TaskType } from '#app/enum/campaign';
import { CityInfoType } from '#app/enum/city-info';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { TaskState } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';
import { fillCell } from '#app/widgets/goods/show-goods';
import { type PassTask, tasksOfList } from '#app/widgets/tasks/pass';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { PassTabProxy } from './pass-tab';

/** Daily and weekly tasks that give points for the pass. */
export class CityBattlePassTask extends PassTabProxy {
  override getUIClass = () => TabCityBattlePassTask;
  override getUrl = () => 'ui://攻城掠地2/组件_攻城战令_积分任务';
}

const { TaskState_Achieved, TaskState_Finished } = TaskState;

/** In the order of the tabs. */
const lists = [TaskType.CityPointTask, TaskType.CityPointWeekTask] as const;
/** Tasks about vouchers count in tenths of a voucher. */
const voucher = '代金券';

class TabCityBattlePassTask extends GameTab<CityBattlePassTask> {
  override init(): void {
    const { com } = this;
    com.tm('btn_day').setClick(() => this.turnTo(0));
    com.tm('btn_week').setClick(() => this.turnTo(1));
    com.tm('list', List).initVirtualList(this, this.showTask);
  }

  override enter(): void {
    this.toolSet.addTimer(1000, this.showTime, this);
    // The timer repeats every 1000 ms. This call fills in the countdown at once instead of leaving
    // it stale for the first second.
    this.showTime();
    // Battles go on while the tab is open, and can fulfil tasks.
    this.listen(DI.ModelMgr.ModelCaptureCity, CityInfoType.formationInfoChange, () => void this.refresh());
    const { RDCaptureCityBattlePassTaskDay, RDCaptureCityBattlePassTaskWeek } = RedDotType;
    watchBadges(this, [RDCaptureCityBattlePassTaskDay, RDCaptureCityBattlePassTaskWeek], () => {
      void this.refresh();
    });
  }

  private get page(): number {
    return this.com.tmc('任务类型').selectedIndex;
  }

  private turnTo(page: number): void {
    if (page === this.page) return;
    this.com.setSelectedPage('任务类型', page);
    this.showTime();
    // The last request covered both pages, so the cached tasks are enough here.
    void this.refresh(false);
  }

  private showTime(): void {
    const now = TimeUtil.now();
    // Page 0 counts down to the next day, page 1 to the next Monday. The difference is in
    // milliseconds: 90,000 becomes 90 seconds.
    const end = this.page ? TimeUtil.getNextWeekDay(now, 1) : TimeUtil.getNextDay12(now);
    this.com.tm('text_countdown').text = TimeUtil.timeSec2HMSStr((end - now) / 1000);
  }

  async refresh(asks = true): Promise<void> {
    if (asks) await DI.ModelMgr.ModelStage.requestCmdTaskList(lists);
    if (!this.isValid) return;
    // Tasks with a reward to take come first (0), then unfulfilled ones (1), then those already
    // taken (2).
    const order = ({ task: { status } }: PassTask) =>
      status === TaskState_Achieved ? 0 : status === TaskState_Finished ? 2 : 1;
    const tasks = tasksOfList(lists[this.page]).sort((one, other) => order(one) - order(other));
    this.com.tm('list', List).update(tasks);
  }

  private showTask(_index: number, com: Component, { task, row }: PassTask): void {
    const { desc = '', count = 0, reward } = row;
    const unit = desc.includes(voucher) ? 10 : 1;
    // With a unit of 10, a progress of 37 out of 50 reads 3/5. Rounding down keeps a partly filled
    // unit from counting as complete.
    const [progress, target] = [task.progress, count].map(amount => Math.floor(amount / unit));
    com.tm('text_desc').text = `${FW.G_W(desc)}(${progress}/${target})`;
    fillCell(com.tm('com_icon'), reward[0]);
    // These are pages of the layout and not the sorting order above: here an unfulfilled task is 0
    // and one with a reward to take is 1.
    const state = task.status < TaskState_Achieved ? 0 : task.status === TaskState_Finished ? 2 : 1;
    com.setSelectedPage('状态', state);
    com.tm('btn_go').title = FW.G_W('未完成');
    // Rows of a virtual list are reused, so the handler is set at each drawing to claim the task
    // now shown.
    com.tm('btn_get').setClick(async () => {
      await DI.ModelMgr.ModelStage.requestCmdTaskTakeReward(task.taskRefId);
      if (this.isValid) await this.refresh();
    });
  }
}
