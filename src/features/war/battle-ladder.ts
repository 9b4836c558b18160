/*
 * Sets the scene of ladder battles and opens one result screen for both outcomes; the flag beside
 * the battle tells victory from defeat.
 */
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

export default {
  [enumBattleType.ladder]: {
    scene: 1011,
    showVictory: battle => DI.CtrlMgr.CtrlBattle.battleSkyEnd.load([battle, true]),
    showDefeat: battle => DI.CtrlMgr.CtrlBattle.battleSkyEnd.load([battle, false]),
  },
} satisfies BattleModes;
