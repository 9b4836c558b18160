/*
 * Adapts the shared victory screen to the underground palace by supplying the auto battle flag,
 * the message for its mark and the step to the following stage.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { StageVictory, StageVictoryProxy } from '#app/game/battle/results/stage-victory';

/** Result screen for a victory in the underground palace. */
export class BattleDgWin extends StageVictoryProxy {
  override getUIClass = () => LayerBattleDgWin;
}

class LayerBattleDgWin extends StageVictory<BattleDgWin> {
  protected override readonly unlockButton = eCARD_FUNCTION_TYPE.DG;

  protected override get isAuto(): boolean {
    return DI.ModelMgr.ModelStage.isAutoBattleNextDG;
  }

  protected override sendAutoMark(on: boolean): void {
    DI.ModelMgr.ModelStage.sendStageDGAutoMark(on);
  }

  protected override fightNext(stageRefId: number): void {
    const { ModelStage } = DI.ModelMgr;
    const won = ModelStage.getDgTmStageMain().get(stageRefId);
    // Holds only until this method returns; code that runs later sees false again.
    ModelStage.dg_fightNext = true;
    if (won) {
      ModelStage.currentDG_StageId = won.nextStage;
      // A next stage of -1 means there is none, so auto battle ends here and the mark is sent as
      // off.
      if (won.nextStage !== -1) {
        ModelStage.startChallengeDG(won.nextStage);
      } else {
        ModelStage.isAutoBattleNextDG = false;
        ModelStage.sendStageDGAutoMark(false);
      }
    }
    ModelStage.dg_fightNext = false;
    DI.DIEvent.dispatchEvent(DIEventType.MOJING_INFO_RETURN);
  }
}
