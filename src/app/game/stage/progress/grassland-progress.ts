import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { RequestBattleHorseSteppeInfo, RequestMonsterFormationParam } from '#app/generated/requests';

/** Ids of the grassland's stages are this number plus the stage's number, from 1. */
const beforeFirstStage = 57_000_000;

/** Key of the formation parameter that stores `isAutoBattleNextGrassand`. */
const autoKey = 'isAuto';

/** The player's progress in the grassland. Call `requestGrasslandInfo` before reading it. */
export class GrasslandProgress extends ModelBehavior {
  /** Whether a victory starts the next battle of the grassland automatically. */
  isAutoBattleNextGrassand = false;

  #highestPassed = 0;

  /** Resets the switch: the server doesn't send it for a player who has never used it. */
  override async exit(): Promise<void> {
    await super.exit();
    this.isAutoBattleNextGrassand = false;
    this.#highestPassed = 0;
  }

  /** Returns the number of stages that the player has won. */
  getGrasslandTotalPassStage(): number {
    return this.#highestPassed % beforeFirstStage;
  }

  /** Returns the number of the next stage, or of the last one if all are won. */
  getGrasslandLastStage(): number {
    return this.getGrasslandNextStageRefId() % beforeFirstStage;
  }

  getGrasslandNextStageRefId(): number {
    const next = (this.#highestPassed || beforeFirstStage) + 1;
    const isOver = this.#highestPassed && !DI.Ref.RefMgrstageRef_57.getRef('stageRefId', next);
    return isOver ? this.#highestPassed : next;
  }

  async requestGrasslandInfo(): Promise<void> {
    this.updateAutoBattleNextGrassland();
    const answer = await DI.Net.send(new RequestBattleHorseSteppeInfo());
    if (answer) this.#highestPassed = answer.cmdBattleHorsePlayerSteppe.steppeMaxPassStageRefId;
  }

  async sendStageGrasslandAutoMark(on: boolean): Promise<void> {
    const teamRefId = this.#grasslandTeam;
    const param = [{ key: autoKey, value: Number(on) }];
    const answer = await DI.Net.send(new RequestMonsterFormationParam({ teamRefId, param }));
    if (answer) this.updateAutoBattleNextGrassland();
  }

  /** Reads `isAutoBattleNextGrassand` from the team's parameters. */
  updateAutoBattleNextGrassland(): void {
    const team = DI.CacheMgr.getCmdFormationVO(this.#grasslandTeam);
    const kept = team?.param.findLast(({ key }) => key === autoKey);
    if (kept) this.isAutoBattleNextGrassand = kept.value === 1;
  }

  get #grasslandTeam(): number {
    return DI.Ref.RefMgrteamRef.getRef('key', 'battleHorse')?.refId ?? 0;
  }
}
