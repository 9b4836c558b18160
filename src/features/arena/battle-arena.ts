/*
 * Ends arena battles in one result window for both outcomes; only the boolean passed along tells
 * it whether the player won.
 */
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Battles of the arena. */
export default {
  [enumBattleType.platform]: {
    canBeLeft: true,
    showVictory: battle => DI.CtrlMgr.CtrlBattle.showBattleArenaEnd(battle, true),
    showDefeat: battle => DI.CtrlMgr.CtrlBattle.showBattleArenaEnd(battle, false),
  },
} satisfies BattleModes;
