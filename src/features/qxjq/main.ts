/*
 * Shows the season pass with its level and score, and below them either the tasks or the rewards
 * of the levels. Entering asks the model for the pass, and the event that follows calls show,
 * which redraws the page in view; switching tabs redraws from the same data. A claimed reward
 * takes the same path, through a new request and its event. A timer keeps the countdown of the
 * tasks running in between.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { TaskState } from '#app/enum/task';
import { goodsTables } from '#app/ref/goods-ranges';
import { TimeUtil } from '#app/utils/time-util';
import { Utils } from '#app/utils/utils';
import { fillCell } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { type RisePage, timeLeft } from './countdown';
import { showLevels } from './levels';
import { type RiseTask, riseTasks } from './rise-tasks';

/** Page of a task's row for each state. Default: 前往. */
const taskPages: Partial<Record<number, string>> = {
  [TaskState.Achieved]: '领取',
  [TaskState.Finished]: '已领取',
};

/** Season pass: tasks raise its level, and levels give rewards. */
export class QXJQMain extends GameLayerProxy {
  override getUIClass = () => LayerQXJQMain;
  override getUrl = () => 'ui://群雄崛起/组件_群雄崛起_主界面';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerQXJQMain extends GameLayer<QXJQMain> {
  override readonly tables = [
    'riseOfHeroRef',
    'taskRiseOfHeroRewardRef',
    'rechargeTypeRef_1701',
    'payChannelRef',
    ...goodsTables(),
  ] as const;
  override readonly closesForOthers = true;

  override init(): void {
    const { com } = this;
    const { CtrlNormal } = DI.CtrlMgr;
    com.tm('btnBuy').setClick(() => DI.CtrlMgr.CtrlQXJQ!.loadBuyPanel());
    com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.qunxiongjueqishuoming));
    // The renderer is set once here; showTasks only hands new tasks to the list.
    com.tm('com_task.list', List).initVirtualList(this, this.showTask);
    com.tmc('页签').onChanged(() => this.showPage());
    com
      .tm('com_task')
      .tmc('任务类型')
      .onChanged(() => void this.showTasks());
  }

  override enter(): void {
    const { ModelQXJQ } = DI.ModelMgr;
    const ask = () => void ModelQXJQ.reqRiseOfHeroInfo();
    this.whenDayBegins(ask);
    this.listen(DI.DIEvent, DIEventType.QXJQ_UPAE_INFO, this.show);
    this.toolSet.addTimer(1000, this.showTimeLeft, this);
    // Comes after the listener is in place, since the event that follows the answer is what draws
    // the screen.
    ask();
  }

  private show(): void {
    const { com } = this;
    const { cmdData, levelRefLst } = DI.ModelMgr.ModelQXJQ;
    if (!cmdData) return;
    const { round, level = 0, score, unlock, startTime, endTime } = cmdData;
    // Row 0 belongs to level 1, so the row at index level is the next one to reach: at level 3,
    // index 3 is level 4. At the top there is no such row, and the last one stays the goal.
    const next = levelRefLst[level] ?? levelRefLst.at(-1);
    // Only an empty list gets here, which means that the season has no levels in the tables.
    if (!next) {
      this.error(`群雄崛起异常, 检查配置和服务端数据: round:${round}, level:${level}`);
      return;
    }
    const day = (moment: number) => TimeUtil.time2String5(moment);
    // The end is exclusive, so one second is taken off: a season that ends at 00:00 on the 15th is
    // shown as lasting until the 14th.
    com.tm('lb_time').text = `${day(Number(startTime))}-${day(Number(endTime) - 1000)}`;
    com.tm('lb_level_imgfont').text = String(level);
    const bar = com.tm('ps_score', ProgressBar);
    bar.max = next.value;
    bar.value = score ?? 0;
    com.setSelectedPage('王爵', unlock ? '1' : '0');
    this.showTimeLeft();
    this.showPage();
    // Not awaited, so the rest of the screen does not wait for the badge.
    void this.showBadge();
  }

  private async showBadge(): Promise<void> {
    const isLit = await DI.ModelMgr.ModelQXJQ.getRiseRed();
    if (this.isValid) this.com.tm('imgRed').visible = isLit;
  }

  private showPage(): void {
    if (this.isOnTasks) void this.showTasks();
    else showLevels(this.com.tm('com_reward', Component));
  }

  // ---- Tasks

  private get isOnTasks(): boolean {
    // The tasks are on the page with this name; with any other page selected, the levels are
    // shown.
    return this.com.tmc('页签').selectedPage === '积分奖励';
  }

  private get tasks(): Component {
    return this.com.tm('com_task', Component);
  }

  private async showTasks(): Promise<void> {
    const { tasks } = this;
    const { ModelQXJQ } = DI.ModelMgr;
    this.showTimeLeft();
    // The badges stand in the order of riseTasks, which has to match the order of the task tabs
    // too, because the selected index is used on the same list below.
    for (const [at, badge] of ['imgDay', 'imgWeek', 'imgFinal'].entries()) {
      const isLit = await ModelQXJQ.getTaskRedByType(riseTasks[at]);
      // Each wait can outlast the screen, so validity is checked again in every round.
      if (!this.isValid) return;
      tasks.tm(badge).visible = isLit;
    }
    // Read after the badges have been awaited, so a tab that was switched meanwhile is the one
    // that gets listed.
    const kind = riseTasks[tasks.tmc('任务类型').selectedIndex];
    const shown = await ModelQXJQ.getTaskInfoByType(kind);
    if (this.isValid) tasks.tm('list', List).update(shown);
  }

  private showTask(_index: number, com: Component, { ref, cmd }: RiseTask): void {
    const { desc = '', count = 0, reward } = ref;
    const progress = Utils.changeNumberToStr(cmd?.progress ?? 0);
    // A task without a record, or in a state that has no page of its own, is shown as one to go
    // to.
    com.setSelectedPage('状态', taskPages[cmd?.status ?? 0] ?? '前往');
    com.tm('lb_task').text = `${FW.G_W(desc)}(${progress}/${Utils.changeNumberToStr(count)})`;
    // Only the first of the reward's goods has a place in the row.
    fillCell(com.tm('com_icon'), reward[0]);
    // The list is reloaded after the reward, and shows until then that it can be claimed.
    com.tm('btn_reward').setClick(() => this.askOnce(() => this.claimOrGo({ ref, cmd })));
  }

  private async claimOrGo({ ref, cmd }: RiseTask): Promise<void> {
    const { ModelQXJQ, ModelTask, ModelTaskShow } = DI.ModelMgr;
    if (cmd?.status === TaskState.Achieved) {
      // Asks for the pass again only if the claim succeeded. The event that follows redraws the
      // level, the score and this list.
      if (await ModelTaskShow.CmdTaskTakeRewardReqMsg(ref.taskRefId)) await ModelQXJQ.reqRiseOfHeroInfo();
    } else if (ref.targetLocation && (await ModelTask.openFuncByJumpId(ref.targetLocation))) {
      // Some functions close all screens when they open.
      if (this.isValid) this.unload();
    }
  }

  private showTimeLeft(): void {
    const { cmdData } = DI.ModelMgr.ModelQXJQ;
    // The timer also runs before the data has arrived and while the levels are in view, when there
    // is nothing to count down.
    if (!cmdData || !this.isOnTasks) return;
    const season = { start: Number(cmdData.startTime), end: Number(cmdData.endTime) };
    // The names of the task tabs are the values of RisePage, so renaming a page in the design
    // would break the choice of countdown.
    const left = timeLeft(this.tasks.tmc('任务类型').selectedPage as RisePage, season, TimeUtil.now());
    // Whole seconds, rounded down: 90,500 ms are shown as 90 seconds.
    if (left) this.tasks.tm('labTime').text = TimeUtil.timeSec2HMSStr2(Math.floor(left / 1000));
  }
}
