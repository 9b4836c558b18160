import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Tower } from './tower';
import { trialTower } from './towers';

/** Resumes an unfinished battle of a tower. */
export function returnToBattle({ nowFightId }: Tower): void {
  if (nowFightId !== -1) DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombat(nowFightId, true);
}

/** Opens the trial tower. Returns false, after a tip with the reason, if it is locked. */
export function openTrialTower(): boolean {
  const isOpen = DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.SHI_LIAN_TA);
  if (!isOpen && !DI.ModelMgr.ModelTower.IN_KEY) return false;
  returnToBattle(trialTower);
  DI.CtrlMgr.CtrlTower!.towerS.load();
  return true;
}
