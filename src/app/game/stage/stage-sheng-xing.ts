import { LayerOrder } from '#framework/ui/layer-order';
import { DI } from '../../controller/di';
import { TaskType } from '../enum/campaign';
import { eCARD_FUNCTION_TYPE } from '../enum/function-id';
import { GamePanelProxy } from '../ui-base/game-panel';
import { StageTaskPanel } from './stage-task-panel';

/** Rewards for heroes with many stars. */
export class StageShengXing extends GamePanelProxy {
  static override __cname = 'StageShengXing';

  override getUIClass() {
    return PanelStageShengXing;
  }

  override getUrl() {
    return 'ui://征战/组件_征战_升星奖励';
  }

  override getSortOrder(): LayerOrder {
    return LayerOrder.EjectLevel;
  }
}

class PanelStageShengXing extends StageTaskPanel<StageShengXing> {
  static override __cname = 'PanelStageShengXing';

  protected override readonly type = TaskType.HEROSTAR;

  /** To where heroes get their stars. */
  protected override async onClickGo(): Promise<void> {
    if (await DI.ModelMgr.ModelTask.openFuncById(eCARD_FUNCTION_TYPE.SHENGXINGDATING)) this.unload();
  }
}
