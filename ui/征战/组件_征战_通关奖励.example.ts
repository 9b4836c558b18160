/*
 * Describes an example of the StageClearReward screen, which gets no parameters but needs the
 * stage tasks in its model.
 */
import { DI } from '#app/controller/di';
import { TaskType } from '#app/enum/campaign';
import { StageClearReward } from '#app/game/stage/stage-clear-reward';
import { screenExample } from '#design/example';
import { prepareCampaign } from './example-campaign';

function prepare(): void {
  prepareCampaign();
  // Sent without waiting for the reply.
  void DI.ModelMgr.ModelStage.requestCmdTaskList([TaskType.STAGE]);
}

export default screenExample(StageClearReward, { prepare, typical: undefined });
