/*
 * Sets how mine battles end on screen: attacks load a victory or defeat screen with the battle,
 * while defences are marked as having no result.
 */
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

export default {
  [enumBattleType.mine_Atk]: {
    showVictory: battle => DI.CtrlMgr.CtrlBattle.battleMineWin.load(battle),
    showDefeat: battle => DI.CtrlMgr.CtrlBattle.battleMineFail.load(battle),
  },
  [enumBattleType.mine_Def]: { hasResult: false },
} satisfies BattleModes;
