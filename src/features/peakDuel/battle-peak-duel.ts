/*
 * Tells battles of both races which result screens to load, and that they can be left.
 */
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

export default {
  [enumBattleType.peakDuelNormal]: {
    canBeLeft: true,
    showVictory: battle => DI.CtrlMgr.CtrlBattle.peakDuelWin.load(battle),
    showDefeat: battle => DI.CtrlMgr.CtrlBattle.peakDuelFail.load(battle),
  },
  [enumBattleType.peakDuelPeak]: {
    canBeLeft: true,
    // Both results share one screen: `type`, written onto the battle object itself, is 1 for
    // victory and 2 for defeat.
    showVictory: battle => DI.CtrlMgr.CtrlBattle.peakDuelPeak.load(Object.assign(battle, { type: 1 })),
    showDefeat: battle => DI.CtrlMgr.CtrlBattle.peakDuelPeak.load(Object.assign(battle, { type: 2 })),
  },
} satisfies BattleModes;
