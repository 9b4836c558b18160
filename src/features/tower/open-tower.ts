import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Tower } from './tower';
import { trialTower } from './towers';

/** Brings the battle that still runs in a tower back onto the screen, if there is one. */
export function returnToBattle({ nowFightId }: Tower): void {
  if (nowFightId !== -1) DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombat(nowFightId, true);
}

/** Opens the trial tower if the player has come so far. Otherwise he reads what is missing. */
export function openTrialTower(): boolean {
  const isOpen = DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.SHI_LIAN_TA);
  if (!isOpen && !DI.ModelMgr.ModelTower.IN_KEY) return false;
  returnToBattle(trialTower);
  DI.CtrlMgr.CtrlTower!.towerS.load();
  return true;
}
