/*
 * Shows the next first-victory reward and the common reward of the next wave, and lets the player
 * claim the former. Both are worked out by the model on every refresh. A claim goes to the server,
 * and the event that follows its answer redraws the dialog with the next goal.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { List } from '#platform/ui/list';

/** Rewards of the next milestone of the endless trial, and of the next wave. */
export class GameCopyEndlessTrialRewardPreview extends GameLayerProxy {
  override getUIClass = () => LayerGameCopyEndlessTrialRewardPreview;
  override getUrl = () => 'ui://战役/组件_战役_神将试炼_奖励预览';
}

class LayerGameCopyEndlessTrialRewardPreview extends GameLayer<GameCopyEndlessTrialRewardPreview> {
  override enter(): void {
    this.com.tm('btn_get').setClick(() => {
      const { ModelGameCopyEndlessTrial } = DI.ModelMgr;
      // Looked up at the click, not at the last refresh, so the claim is for the reward that is
      // due now. With nothing to claim, no request is sent.
      const { getBtn, stageRefId = 0 } = ModelGameCopyEndlessTrial.getNearFirstReward() ?? {};
      if (getBtn) void ModelGameCopyEndlessTrial.cmdEndlessTrialPassRewardReqMsg(stageRefId);
    });
    this.listen(DI.DIEvent, DIEventType.ENDLESS_REWARD, this.refresh);
    this.listen(DI.DIEvent, DIEventType.ENDLESS_REWARD_BC, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const { com } = this;
    const { ModelGameCopyEndlessTrial } = DI.ModelMgr;
    const goal = ModelGameCopyEndlessTrial.getNearFirstReward();
    const wave = ModelGameCopyEndlessTrial.getCommonReward();
    com.setSelectedPage('可领取', !!goal?.getBtn);
    // With 7 waves won and nothing to claim, the goal is wave (1 + 1) * 5 = 10. No goal means that
    // no first-victory reward is left.
    com.tm('lb_first').text = goal ? waveText(goal.index) : FW.G_W('已全部通关');
    com.tm('lb_wave').text = wave ? waveText(ModelGameCopyEndlessTrial.waveOf(wave.stageRefId)) : '';
    showGoods(com.tm('list_first', List), goal?.rewards);
    showGoods(com.tm('list_common', List), wave?.rewards);
  }
}

const waveText = (wave: number): string => StringUtil.format(FW.G_W('第{0}波'), wave);
