/*
 * Shows a list of tasks with their progress and a main prize for completing them all. The deadline
 * and the state of the prize are requested in `initAsync` and kept in `info`; the states of the
 * tasks are read from `ModelStage` at each draw. Claiming a task or taking the prize ends in
 * `show`, provided the layer is still entered after the wait.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { TaskState } from '#app/enum/task';
import type { CmdTaskWeiwuListRspMsg } from '#app/generated/messages';
import { RequestTaskWeiwuTakeReward } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { TaskRow } from '#app/ref/rows/task';
import { settingsOf } from '#app/ref/settings';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { showTask } from '#app/widgets/tasks/show-task';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Three tasks with a deadline. The prize for all of them is an emperor as a hero. */
export class ActivitySuperGod extends GameLayerProxy {
  override getUIClass = () => LayerActivitySuperGod;
  override getUrl = () => 'ui://威武大帝/组件_魏武大帝';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerActivitySuperGod extends GameLayer<ActivitySuperGod> {
  override readonly tables = ['taskRef_13', 'taskConfigRef', 'stageRef_1'] as const;

  /**
   * Holds the deadline and the prize status. `takePrize` changes the status here after a success,
   * as the info isn't requested again while the layer is open.
   */
  private info: CmdTaskWeiwuListRspMsg | undefined;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    this.info = await DI.ModelMgr.ModelStage.requestCmdTaskWeiwuList();
  }

  override init(): void {
    const { com } = this;
    com.tm('list', List).initVirtualList(this, this.showTask);
    com.tm('btn_get').setClick(this.takePrize, this);
    com.tm('btn_tip').setClick(this.showHero, this);
  }

  override enter(): void {
    // Without the info there is neither a deadline nor a prize status to show, so the layer closes
    // instead of drawing.
    if (!this.info) {
      this.unload();
      return;
    }
    showTimeLeft(this, this.com.tm('lb_time'), this.info.endTime, { onEnd: () => this.unload() });
    this.show();
  }

  private get rows(): readonly TaskRow[] {
    return DI.Ref.RefMgrtaskRef_13.getRefAll();
  }

  private show(): void {
    const { com, rows } = this;
    // `>=` keeps a task counted after its reward has been claimed. With one claimed, one achieved
    // and one unfinished task the button says "(2/3)领取".
    const isDone = ({ taskRefId }: TaskRow) => statusOf(taskRefId) >= TaskState.Achieved;
    const status = this.info?.status ?? 0;
    const key = com.tm('btn_get');
    com.tm('list', List).update(rows);
    key.text = StringUtil.format(FW.G_W('({0}/{1})领取'), rows.filter(isDone).length, rows.length);
    key.setSelectedPage('红点', status === TaskState.Achieved);
    // Status 0 and 1 both give page 0, and 2 gives page 1. Without `Math.max` a status of 0 would
    // ask for page -1.
    com.setSelectedIndex('状态', Math.max(status - 1, 0));
  }

  private showTask(_index: number, com: Component, row: TaskRow): void {
    const { taskRefId } = row;
    const known = DI.ModelMgr.ModelStage.getCmdTaskVOByRefId(taskRefId);
    // A task that `ModelStage` has no record of is still drawn, as accepted and with a progress of
    // 0.
    const task = known ?? { taskRefId, status: TaskState.Accepted, progress: 0 };
    const progress = (done: string, target: string) => `(${done}/${target})`;
    showTask(this, com, { task, row }, { progress, claim: () => this.claim(taskRefId) });
  }

  private async claim(taskRefId: number): Promise<void> {
    // The player may close the screen during the request, so `isEnter` is checked after the wait,
    // before drawing.
    if ((await DI.ModelMgr.ModelStage.requestCmdTaskTakeReward(taskRefId)) && this.isEnter) this.show();
  }

  // ---- Prize

  private async takePrize(): Promise<void> {
    const { info } = this;
    if (!info) return;
    // The order matters: a taken prize is answered first, then a missing status, which means that
    // tasks are still open. Any other status sends the request.
    if (info.status === TaskState.Finished) {
      DI.showTipFW('已领取');
    } else if (!info.status) {
      DI.showTipFW('请先完成全部任务');
    } else if (await sendOnce(new RequestTaskWeiwuTakeReward({}))) {
      // Changed locally, so that another tap gets the tip "已领取" instead of sending a second
      // request.
      info.status = TaskState.Finished;
      if (this.isEnter) this.show();
      // Shown even if the layer was closed during the request, because the prize has been granted
      // by then.
      DI.CtrlMgr.CtrlTip.showRewardGet(setting('weiWuRewards'));
    }
  }

  private showHero(): void {
    // The setting holds three numbers joined by underscores: "12_30_5" would give monster 12 at
    // level 30 with 5 stars.
    const [monsterRefId, level, star] = setting('showHero').split('_').map(Number);
    this.unload();
    DI.CtrlMgr.CtrlHero.bookInfo.load({ data: { monsterRefId, level, star } });
  }
}

const setting = settingsOf('taskConfigRef');

/**
 * Gives 0 for a task without a record.
 */
const statusOf = (taskRefId: number) => DI.ModelMgr.ModelStage.getCmdTaskVOByRefId(taskRefId)?.status ?? 0;
