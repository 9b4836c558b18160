/*
 * Connects battles of type `dg` to the shared battle code. It has its own flags in `ModelStage`
 * and its own victory window, and it shows the stage name unchanged as the enemy's title.
 */
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Battle mode of the underground palace. */
export default {
  [enumBattleType.dg]: {
    enemyTitle: stageName => stageName,
    setIsShown: isShown => {
      DI.ModelMgr.ModelStage.ishowBattleG = isShown;
    },
    isAuto: () => DI.ModelMgr.ModelStage.isAutoBattleNextDG,
    showVictory: battle => DI.CtrlMgr.CtrlBattle.addBattlePoolWin(battle, enumBattleType.dg),
    showPoolWin: battle => DI.CtrlMgr.CtrlBattle.battleDgWin.load(battle),
  },
} satisfies BattleModes;
