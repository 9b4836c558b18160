/*
 * Supplies the share gift's reward and requests to the shared `LayerHostGift` screen. Loading,
 * sharing and claiming all end in `show` with the new status: the first two take it from the
 * server's answer, the last sets it itself.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { CmdShareGiftRewardStatus, CmdShareGiftRewardType } from '#app/generated/enums';
import {
  RequestShareGiftInfo,
  RequestShareGiftNotice,
  RequestShareGiftReward,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Goods } from '#app/ref/row-shapes';
import { LayerHostGift } from '#app/widgets/tasks/host-gift';
import { ModelShareGift } from './share-model';

const type = CmdShareGiftRewardType.COMMON_SHARE;

/** Daily gift for sharing the game. */
export class ShareGift extends GameLayerProxy {
  override getUIClass = () => LayerShareGift;
  override getUrl = () => 'ui://渠道好礼/组件_分享有礼';
}

class LayerShareGift extends LayerHostGift<ShareGift> {
  override readonly tables = ['constantConfigRef'] as const;

  protected findReward(): readonly Goods[] | undefined {
    return DI.Ref.findSetting('constantConfigRef', 'shareReward');
  }

  protected async load(): Promise<void> {
    this.show((await DI.Net.send(new RequestShareGiftInfo()))?.shareGiftStatus);
  }

  protected async go(): Promise<void> {
    // The server is told only after sharing reported success; otherwise a tip appears and the
    // status stays as it was.
    if (!ModelShareGift.instance.shareAppMessage()) {
      DI.showTipFW('当前版本暂不支持分享');
      return;
    }
    this.show((await DI.Net.send(new RequestShareGiftNotice({ type })))?.shareGiftStatus);
  }

  protected async take(): Promise<void> {
    const answer = await sendOnce(new RequestShareGiftReward({ type }));
    // Without an answer nothing was granted as far as the client knows, so neither the reward nor
    // the new status is shown.
    if (!answer) return;
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
    // Only the goods are read from the answer, so the claimed status is set here without loading
    // it again.
    this.show(CmdShareGiftRewardStatus.ACHIEVE_REWARD);
  }
}
