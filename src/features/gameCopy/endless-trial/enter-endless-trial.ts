/*
 * Loads the trial's state without waiting for a screen, then picks the way in. A due buff is
 * handled first, then a running battle; otherwise an event asks for the main screen. Without any
 * state nothing opens.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { closeIfOpen } from '#app/utils/close-if-open';

/** Opens the endless trial, or returns to a running wave or to the choice of a buff. */
export async function enterEndlessTrial(): Promise<void> {
  const { ModelGameCopyEndlessTrial } = DI.ModelMgr;
  await ModelGameCopyEndlessTrial.cmdEndlessTrialInfoReqMsg(false, false, false);
  if (!ModelGameCopyEndlessTrial.getInfo()) return;
  if (ModelGameCopyEndlessTrial.IS_BUFF_TIME) {
    // Set before the list is requested, so that the choice leads on to the battle.
    ModelGameCopyEndlessTrial.chooseBuffCB = () => ModelGameCopyEndlessTrial.showFirstWave();
    void ModelGameCopyEndlessTrial.cmdEndlessTrialBuffListReqMsg();
    return;
  }
  if (DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombatByType(enumBattleType.endlessTrail)) {
    const { GameCopyDailyInstance, gameCopyMain } = DI.CtrlMgr.CtrlGameCopy!;
    closeIfOpen(GameCopyDailyInstance);
    closeIfOpen(gameCopyMain);
    return;
  }
  DI.DIEvent.dispatchEvent(DIEventType.ENDLESS_TRIAL_INFO);
}
