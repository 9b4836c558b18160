/*
 * Fills a panel once from a task's table row and its server record, then waits for one of three
 * buttons. Claiming only sends the request: the panel closes when the event signals a claim, so
 * without that signal it stays open. Going to the task's screen closes the parent instead of
 * calling this panel's own unload.
 */
import { GamePanel } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { TaskState } from '#app/enum/task';
import type { CmdActivityTaskTakeRewardRspMsg } from '#app/generated/messages';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import type { ArrayTask } from './beast-event';
import { BeastPanel } from './panel';

/** Panel with a task of the array page: its goal, progress and reward. */
export abstract class BeastTask extends BeastPanel<ArrayTask> {
  override getUIClass = () => PanelBeastTask;
}

/**
 * A status that is missing here falls back to the page 未完成 in `init`.
 */
const states: Readonly<Record<number, string>> = {
  [TaskState.Achieved]: '未领取',
  [TaskState.Finished]: '已领取',
};

class PanelBeastTask extends GamePanel<BeastTask> {
  override init({ row, task }: ArrayTask): void {
    const { com } = this;
    const { sort = 0, name, desc = '', reward, finishCondition, targetLocation } = row;
    // Without a finish condition the target is 0, and the label shows 0/0.
    const target = finishCondition?.target ?? 0;
    // Caps the count, so that progress 12 with target 10 shows 10/10.
    const done = Math.min(Number(task?.progress ?? 0), target);
    com.setSelectedPage('状态', states[task?.status ?? 0] ?? '未完成');
    com.tm('panel_bg.title').text = StringUtil.format(FW.G_W('任务{0}'), sort);
    com.tm('lb_desc').text = FW.G_W(name || desc);
    com.tm('lb_progress').text = `${done}/${target}`;
    const bar = com.tm('sliProgress', ProgressBar);
    bar.max = target;
    bar.value = done;
    showGoods(com.tm('list', List), reward);
    com.tm('btn_cancel').setClick(this.unload, this);
    com.tm('btn_get').setClick(() => this.proxy.event.claimTask(row.taskRefId));
    com.tm('btn_sure').setClick(() => this.goTo(targetLocation));
  }

  override enter(): void {
    this.listen(
      DI.DIEvent,
      this.proxy.event.signals.taskClaimed,
      (answer?: CmdActivityTaskTakeRewardRspMsg) => {
        // The signal can come without an answer. The panel then closes without showing a reward.
        const goods = answer?.reward.tlCmdGoods;
        if (goods?.length) DI.CtrlMgr.CtrlTip.showRewardGet(goods);
        this.unload();
      },
    );
  }

  /** Opens the screen where the task can be done, and closes the event. */
  private async goTo(way?: number): Promise<void> {
    // A jump id that is missing or 0, or a screen that doesn't open, leaves the event as it is.
    const { parent } = this.proxy;
    const isThere = way && (await DI.ModelMgr.ModelTask.openFuncByJumpId(way));
    // Some screens have closed it already.
    if (isThere && parent?.isLoad) parent.unload();
  }
}
