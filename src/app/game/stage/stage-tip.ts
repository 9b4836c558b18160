/*
 * Tells the player how long idle income has been piling up and what it contains, and leads on to
 * the preview where it is shown. `init` empties the text and sends the request, and the answer
 * fills in the text and the list.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { TimeUtil } from '#app/utils/time-util';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import { List } from '#platform/ui/list';

/** Popup with the idle income while the player was away. */
export class StageTip extends GameLayerProxy {
  override getUIClass = () => LayerStageTip;
  override getUrl = () => 'ui://挂机奖励提示/组件_挂机奖励提示';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerStageTip extends GameLayer<StageTip> {
  override openEffectName = 'LayerStageTip';

  override init(): void {
    this.com.tm('btn_goto').setClick(this.goThere, this);
    this.com.tm('lb_tip').text = '';
    void this.showIncome();
  }

  private async showIncome(): Promise<void> {
    const answer = await DI.ModelMgr.ModelStage.requestCmdMainRewardInfo();
    // The popup may have been closed during the request, and then must not be touched. Without an
    // answer there is nothing to show, so it closes itself.
    if (!this.isValid) return;
    if (!answer) {
      this.unload();
      return;
    }
    const words = FW.G_W('您已累计[color=#18bc1c]{0}[/color]出征挂收益，赶快去征战领取吧。');
    this.com.tm('lb_tip').text = StringUtil.format(words, TimeUtil.timeSec2HMSStr(answer.time));
    showGoods(this.com.tm('list', List), answer.items?.tlCmdGoods);
  }

  private goThere(): void {
    this.unload();
    DI.CtrlMgr.CtrlStage.loadRewardPreview();
  }
}
