import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleMode, BattleModes } from '#app/game/battle/battle-mode';

/** Battles that the player can't lose. Only the damage counts. */
const mode: BattleMode = {
  enemyTitle: stageName => stageName,
  canBeLeft: true,
  isWon: () => true,
  showVictory: battle => DI.CtrlMgr.CtrlBattle.battleQQQZWin.load(battle),
};

export default {
  [enumBattleType.qiqinqizongElite]: mode,
  [enumBattleType.qiqinqizongBoss]: mode,
} satisfies BattleModes;
