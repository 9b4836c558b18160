import { screenExample } from '../../design/example';
import { DI } from '../../src/app/controller/di';
import { TaskType } from '../../src/app/game/enum/campaign';
import { StageChapter } from '../../src/app/game/stage/stage-chapter';
import { prepareCampaign } from './example-campaign';

function prepare(): void {
  prepareCampaign();
  void DI.ModelMgr.ModelStage.requestCmdTaskList([TaskType.Chapter]);
}

export default screenExample(StageChapter, { prepare, typical: undefined });
