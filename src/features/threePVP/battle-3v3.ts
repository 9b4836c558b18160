import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Battles of three teams against three. The result follows after the last one. */
export default {
  [enumBattleType.threevthree]: {
    canBeLeft: true,
    isWon: () => DI.ModelMgr.Model3v3.isWin(),
    showVictory: battle => DI.CtrlMgr.CtrlBattle.porxy3v3BattleWin.load(battle),
    showDefeat: battle => DI.CtrlMgr.CtrlBattle.porxy3v3BattleFail.load(battle),
  },
} satisfies BattleModes;
