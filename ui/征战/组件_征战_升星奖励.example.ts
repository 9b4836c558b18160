/*
 * Shows the hero star rewards with their tasks requested in advance.
 */
import { DI } from '#app/controller/di';
import { TaskType } from '#app/enum/campaign';
import { StageShengXing } from '#app/game/stage/stage-sheng-xing';
import { screenExample } from '#design/example';
import { prepareCampaign } from './example-campaign';

function prepare(): void {
  // Activates the server first, so that the task request below reaches it.
  prepareCampaign();
  void DI.ModelMgr.ModelStage.requestCmdTaskList([TaskType.HEROSTAR]);
}

export default screenExample(StageShengXing, { prepare, typical: undefined });
