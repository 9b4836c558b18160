/*
 * Lets expedition battles be left early and gives them their own result screens, loaded with the
 * battle when it ends.
 */
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Options of expedition battles. */
export default {
  [enumBattleType.Epic]: {
    canBeLeft: true,
    showVictory: battle => DI.CtrlMgr.CtrlBattle.battleEpicWin.load(battle),
    showDefeat: battle => DI.CtrlMgr.CtrlBattle.battleEpicFail.load(battle),
  },
} satisfies BattleModes;
