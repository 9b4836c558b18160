/*
 * Opens the same window after a friendly battle whether it was won or lost, handing over just the
 * battle itself.
 */
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleMode, BattleModes } from '#app/game/battle/battle-mode';

const showEnd: BattleMode['showVictory'] = battle => DI.CtrlMgr.CtrlBattle.battleSparringWin.load(battle);

/** Friendly battles. */
export default {
  [enumBattleType.contest]: { showVictory: showEnd, showDefeat: showEnd },
} satisfies BattleModes;
