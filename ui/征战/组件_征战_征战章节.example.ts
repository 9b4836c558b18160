/*
 * Shows the chapter window with the chapter tasks requested in advance.
 */
import { DI } from '#app/controller/di';
import { TaskType } from '#app/enum/campaign';
import { StageChapter } from '#app/game/stage/stage-chapter';
import { screenExample } from '#design/example';
import { prepareCampaign } from './example-campaign';

function prepare(): void {
  // Must precede the task request, which needs the activated server.
  prepareCampaign();
  void DI.ModelMgr.ModelStage.requestCmdTaskList([TaskType.Chapter]);
}

export default screenExample(StageChapter, { prepare, typical: undefined });
