import { GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskType } from '#app/enum/campaign';
import { LayerOrder } from '#framework/ui/layer-order';
import { StageTaskPanel } from './stage-task-panel';

/** Panel with rewards for progress in the campaign. */
export class StageClearReward extends GamePanelProxy {
  override getUIClass = () => PanelStageClearReward;
  override getUrl = () => 'ui://征战/组件_征战_通关奖励';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class PanelStageClearReward extends StageTaskPanel<StageClearReward> {
  protected override readonly type = TaskType.STAGE;

  /** Returns to the march, and into the battle for the next stage if it is still running. */
  protected override onClickGo(): void {
    this.unload();
    DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombat(DI.ModelMgr.ModelStage.getBattleStageId(), true);
    DI.DIEvent.dispatchEvent(DIEventType.GOTO_AUTOBATTLE);
  }
}
