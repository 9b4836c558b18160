import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { RequestBattleHorseSteppeInfo, RequestMonsterFormationParam } from '#app/generated/requests';

/** Stages of the grassland are numbered from here on. */
const beforeFirstStage = 57_000_000;

/** Under this key the grassland's team keeps whether its next battle begins by itself. */
const autoKey = 'isAuto';

/** How far the player has come on the grassland. Ask with `requestGrasslandInfo` before reading the rest. */
export class GrasslandProgress extends ModelBehavior {
  /** Whether the next stage of the grassland is fought by itself after a victory. */
  isAutoBattleNextGrassand = false;

  #highestPassed = 0;

  /** A team that was never told keeps no switch: the next player must not inherit it. */
  override async exit(): Promise<void> {
    await super.exit();
    this.isAutoBattleNextGrassand = false;
    this.#highestPassed = 0;
  }

  /** How many stages the player has won. */
  getGrasslandTotalPassStage(): number {
    return this.#highestPassed % beforeFirstStage;
  }

  /** The number of the stage that comes next. After the last one it is that one again. */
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

  /** Reads the switch as the server keeps it with the team. */
  updateAutoBattleNextGrassland(): void {
    const team = DI.CacheMgr.getCmdFormationVO(this.#grasslandTeam);
    const kept = team?.param.findLast(({ key }) => key === autoKey);
    if (kept) this.isAutoBattleNextGrassand = kept.value === 1;
  }

  get #grasslandTeam(): number {
    return DI.Ref.RefMgrteamRef.getRef('key', 'battleHorse')?.refId ?? 0;
  }
}
