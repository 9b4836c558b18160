/*
 * Shows the gift of the event, the player's recharge figure and the time left. `load` fetches
 * whatever can change, and runs on opening and after each payment notice, so the page follows a
 * payment without being reopened. `take` claims the gift and turns the page itself, without
 * loading again.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { GodDemonState } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';
import { showGoods } from '#app/widgets/goods/show-goods';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import { List } from '#platform/ui/list';

/** Gift for any payment during the event. */
export class ShenMoWuShuang extends GameLayerProxy {
  override getUIClass = () => LayerShenMoWuShuang;
  override getUrl = () => 'ui://神魔无双/组件_神魔无双';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

const charges = 1;

class LayerShenMoWuShuang extends GameLayer<ShenMoWuShuang> {
  override readonly tables = ['rechargeConfigRef'] as const;

  override init(): void {
    const { com } = this;
    showGoods(com.tm('list', List), DI.Ref.setting('rechargeConfigRef', 'godDemonAward'));
    com.tm('btn_recharge').setClick(() => {
      DI.CtrlMgr.CtrlVip.openVip(charges);
      this.unload();
    });
    com.tm('btn_receive').setClick(this.take, this);
  }

  override enter(): void {
    // Listens before the first load, so that a payment made during that request is not missed.
    this.listen(DI.DIEvent, DIEventType.RECHARGE_ITEMS_INFO_RETURN, this.load);
    this.listen(DI.Net, 'CmdPayBC', this.load);
    void this.load();
  }

  private async load(): Promise<void> {
    const answer = await DI.ModelMgr.ModelAct.cmdRechargeGodDemonInfo();
    // After a failure, or if the screen has closed meanwhile, nothing is redrawn.
    if (!answer || !this.isEnter) return;
    // Pages count from 0 and states from NOT_RECEIVE, so that state gives page 0.
    this.com.setSelectedIndex('isReceived', answer.state - GodDemonState.NOT_RECEIVE);
    this.com.tm('lbl_record').text = `${answer.rechargeNum}${FW.G_W('元宝')}`;
    showTimeLeft(this, this.com.tm('lbl_time'), answer.endTime, {
      write: seconds =>
        StringUtil.format(
          FW.G_W('活动剩余时间：[color=#ffef3a]{0}[/color]'),
          TimeUtil.timeSec2HMSStr22(seconds),
        ),
    });
  }

  private async take(): Promise<void> {
    const answer = await DI.ModelMgr.ModelAct.cmdRechargeGodDemonReward();
    // Without an answer no reward is shown, and the page stays as it was.
    if (!answer) return;
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
    // The reward is shown even if the screen has gone; only this line needs its parts. Subtracting
    // 1 gives the same page as `load` as long as NOT_RECEIVE is 1.
    if (this.isValid) this.com.setSelectedIndex('isReceived', GodDemonState.RECEIVED - 1);
  }
}
