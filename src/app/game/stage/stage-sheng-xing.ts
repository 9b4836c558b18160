/*
 * Supplies what `StageTaskPanel` leaves open for the hero star tasks: the task list to show and
 * the place where the go button leads.
 */
import { GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { TaskType } from '#app/enum/campaign';
import { JumpId } from '#app/enum/function-id';
import { LayerOrder } from '#framework/ui/layer-order';
import { StageTaskPanel } from './stage-task-panel';

/** Panel with rewards for heroes with many stars. */
export class StageShengXing extends GamePanelProxy {
  override getUIClass = () => PanelStageShengXing;
  override getUrl = () => 'ui://征战/组件_征战_升星奖励';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class PanelStageShengXing extends StageTaskPanel<StageShengXing> {
  protected override readonly type = TaskType.HEROSTAR;

  protected override async onClickGo(): Promise<void> {
    // The panel closes only after a successful jump, so a refused one leaves it open.
    if (await DI.ModelMgr.ModelTask.openFuncByJumpId(JumpId.heroStars)) this.unload();
  }
}
