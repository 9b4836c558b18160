/*
 * Fills in the steps that `LayerHostGift` leaves to its subclasses for the shortcut gift: finding
 * the reward, loading the status, starting the task and claiming. The server keeps the status,
 * while the host knows whether the shortcut exists. `tell` connects the two by passing the host's
 * word to the server and showing the status that comes back.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { CmdCollectRewardStatus } from '#app/generated/enums';
import { RequestCollectInfo, RequestCollectNotice, RequestCollectReward } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Goods } from '#app/ref/row-shapes';
import { LayerHostGift } from '#app/widgets/tasks/host-gift';
import { EngineMain } from '#engine/engine-main';

/** Gift for players who add the game to the home screen of their phone. */
export class DouYinAddShortCut extends GameLayerProxy {
  override getUIClass = () => LayerDouYinAddShortCut;
  override getUrl = () => 'ui://渠道好礼/组件_添加桌面';
}

class LayerDouYinAddShortCut extends LayerHostGift<DouYinAddShortCut> {
  override readonly tables = ['constantConfigRef'] as const;

  protected findReward(): readonly Goods[] | undefined {
    return DI.Ref.findSetting('constantConfigRef', 'shortcutReward');
  }

  protected async load(): Promise<void> {
    const status = (await DI.Net.send(new RequestCollectInfo()))?.collectStatus;
    this.show(status);
    // The shortcut may exist already. Only Douyin can check that.
    if (status === CmdCollectRewardStatus.NOT_ACHIEVE && EngineMain.isMiniGameDouyin) {
      DI.SDKMgr.checkShortcut(exists => this.tell(exists));
    }
  }

  protected go(): void {
    // The host answers through the callback, possibly after the player has refused. `tell` then
    // does nothing, and the button can be tapped again.
    DI.SDKMgr.addShortcut(isAdded => this.tell(isAdded));
  }

  protected async take(): Promise<void> {
    const answer = await sendOnce(new RequestCollectReward());
    // Without an answer the gift keeps its state and can be claimed again.
    if (!answer) return;
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
    this.show(CmdCollectRewardStatus.ACHIEVE_REWARD);
  }

  private async tell(isAdded: boolean): Promise<void> {
    // The status in the server's answer decides what is shown, not `isAdded` itself.
    if (isAdded) this.show((await DI.Net.send(new RequestCollectNotice()))?.collectStatus);
  }
}
