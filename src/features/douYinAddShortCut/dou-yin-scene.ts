/*
 * Shows the sidebar gift in one of three states, drawn from two sources: the daily task tells
 * whether the gift is claimed, and the SDK tells whether the player came through the sidebar.
 * `load` fetches the task into `ModelTaskShow`, and `showState` reads it from there. `showState`
 * runs again after a return to the game and after a claim.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskShowType, TaskState } from '#app/enum/task';
import { CmdCollectRewardStatus } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import { LayerHostGift } from '#app/widgets/tasks/host-gift';
import { FW } from '#framework/fw';
import { FWEventType } from '#framework/fw-event-type';

/** Daily gift for players who open the game from the sidebar of the host app. */
export class DouYinScene extends GameLayerProxy {
  override getUIClass = () => LayerDouYinScene;
  override getUrl = () => 'ui://渠道好礼/组件_侧边栏';
}

class LayerDouYinScene extends LayerHostGift<DouYinScene> {
  override readonly tables = ['taskRef_46'] as const;

  override enter(): void {
    super.enter();
    // The player may return through the sidebar while this screen is open. The host reports that shortly after
    // `onShow`.
    this.listen(FW.FWEvent, FWEventType.onShow, () => this.toolSet.addDelay(100, this.showState, this));
  }

  protected findReward(): readonly Goods[] | undefined {
    // The reward is that of the first row. An empty table gives `undefined`.
    return DI.Ref.RefMgrtaskRef_46.getRefAll()[0]?.reward;
  }

  protected async load(): Promise<void> {
    await DI.ModelMgr.ModelTaskShow.CmdTaskListReqMsg([TaskShowType.DouyinLogin]);
    this.showState();
  }

  protected go(): void {
    // Only leads the player to the host. The result arrives later, through the `onShow` listener
    // set in `enter`.
    DI.SDKMgr.navigateToScene();
  }

  protected async take(): Promise<void> {
    await DI.ModelMgr.ModelTaskShow.CmdTaskTakeRewardReqMsg(0, TaskShowType.DouyinLogin);
    // Sent even if the player has left the screen during the wait, since listeners elsewhere do
    // not depend on it. Only the redraw needs the open screen.
    DI.DIEvent.dispatchEvent(DIEventType.DOUYIN_LOIN_STATUS);
    if (this.isEnter) this.showState();
  }

  private showState(): void {
    const [task] = DI.ModelMgr.ModelTaskShow.getTasksByType(TaskShowType.DouyinLogin) ?? [];
    // As long as the model has no such task, the shown state stays as it is.
    if (!task) return;
    const { NOT_ACHIEVE, CAN_ACHIEVE, ACHIEVE_REWARD } = CmdCollectRewardStatus;
    // The finished task is checked first. Otherwise a player who comes through the sidebar after
    // claiming would see the gift as ready again.
    if (task.status === TaskState.Finished) this.show(ACHIEVE_REWARD);
    else this.show(DI.SDKMgr.isSidebarCard() ? CAN_ACHIEVE : NOT_ACHIEVE);
  }
}
