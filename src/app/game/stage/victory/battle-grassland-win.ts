/*
 * Adapts the shared victory screen to the grassland. The following stage isn't read from a table
 * here: it is known only after the grassland info was requested, so fightNext waits for the answer
 * before it starts the challenge.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { StageVictory, StageVictoryProxy } from '#app/game/battle/results/stage-victory';

/** Result screen for a victory in the grassland. */
export class BattleGrasslandWin extends StageVictoryProxy {
  override getUIClass = () => LayerBattleGrasslandWin;
}

class LayerBattleGrasslandWin extends StageVictory<BattleGrasslandWin> {
  protected override readonly unlockButton = eCARD_FUNCTION_TYPE.caoyuantiaozhan;

  protected override get isAuto(): boolean {
    return DI.ModelMgr.ModelStage.isAutoBattleNextGrassand;
  }

  protected override sendAutoMark(on: boolean): void {
    DI.ModelMgr.ModelStage.sendStageGrasslandAutoMark(on);
  }

  /** Requests the next stage first: only the server knows it. */
  protected override async fightNext(): Promise<void> {
    const { ModelStage } = DI.ModelMgr;
    await ModelStage.requestGrasslandInfo();
    // The screen may have been left during the request; no battle may start then.
    if (this.isEnter) ModelStage.startChallengeGrassLand(ModelStage.getGrasslandNextStageRefId());
  }

  /**
   * Tied to the release instead of fightNext, so the event is also sent when no further fight
   * follows.
   */
  override release(): void {
    DI.DIEvent.dispatchEvent(DIEventType.GRASSLAND_INFO_RETURN);
  }
}
