/*
 * Joins nine parts into one model, so callers reach campaign, palace, grassland and voyage members
 * directly on `ModelStage` while each part keeps its own state. `requestCmdMainInfo` spreads a
 * single answer over quick fights, campaign and challenges, then lets the campaign announce the
 * change.
 */
import { modelOf } from '#app/base/model-of';
import { DI } from '#app/controller/di';
import type { CmdMainInfoRspMsg } from '#app/generated/messages';
import { RequestMainInfo } from '#app/generated/requests';
import { CampaignProgress } from './progress/campaign-progress';
import { GrasslandProgress } from './progress/grassland-progress';
import { OnlineRewards } from './progress/online-rewards';
import { PalaceProgress } from './progress/palace-progress';
import { QuickFights } from './progress/quick-fights';
import { StageChallenges } from './progress/stage-challenges';
import { StageTasks } from './progress/stage-tasks';
import { Crews } from './voyage/crews';
import { Voyages } from './voyage/voyages';

const parts = {
  campaign: CampaignProgress,
  palace: PalaceProgress,
  grassland: GrasslandProgress,
  challenges: StageChallenges,
  quickFights: QuickFights,
  onlineRewards: OnlineRewards,
  tasks: StageTasks,
  voyages: Voyages,
  crews: Crews,
};

/**
 * The player's progress in the campaign, the underground palace and the grassland. Starts battles there. Raises
 * `STAGE_INFO_UPDATE` after changes.
 *
 * ```ts
 * const { ModelStage } = DI.ModelMgr;
 * ModelStage.startChallenge(ModelStage.getBattleStageId()!, true);
 * ```
 */
export class ModelStage extends modelOf(parts) {
  declare static readonly instance: ModelStage;

  /** Requests the player's progress and the number of quick fights. */
  async requestCmdMainInfo(): Promise<CmdMainInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestMainInfo());
    // Without an answer the parts keep their earlier values and no event is raised.
    if (!answer) return undefined;
    this.quickFights.takeFastCounts(answer);
    this.campaign.MainStageCompleteTask = answer.mainStageCompleteTask ?? undefined;
    this.challenges.isAutoBattleNext = answer.isAutoBattle === 1;
    // Comes last because it raises `STAGE_INFO_UPDATE`: listeners then already see the new counts,
    // task and switch. It reads the progress from the cached record, not from this answer.
    this.campaign.takeProgress();
    return answer;
  }
}

/**
 * Makes `DI.ModelMgr.ModelStage` known to the type checker.
 */
declare module '#app/controller/model-mgr' {
  interface Models {
    ModelStage: ModelStage;
  }
}
