import { screenExample } from '../../design/example';
import { DI } from '../../src/app/controller/di';
import { TaskType } from '../../src/app/game/enum/campaign';
import { StageClearReward } from '../../src/app/game/stage/stage-clear-reward';
import { prepareCampaign } from './example-campaign';

function prepare(): void {
  prepareCampaign();
  void DI.ModelMgr.ModelStage.requestCmdTaskList([TaskType.STAGE]);
}

export default screenExample(StageClearReward, { prepare, typical: undefined });
