import { screenExample } from '../../design/example';
import { DI } from '../../src/app/controller/di';
import { TaskType } from '../../src/app/game/enum/campaign';
import { StageShengXing } from '../../src/app/game/stage/stage-sheng-xing';
import { prepareCampaign } from './example-campaign';

function prepare(): void {
  prepareCampaign();
  void DI.ModelMgr.ModelStage.requestCmdTaskList([TaskType.HEROSTAR]);
}

export default screenExample(StageShengXing, { prepare, typical: undefined });
