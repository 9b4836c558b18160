import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Battles of the campaign. They go on when the player leaves the game. */
export default {
  [enumBattleType.stage]: {
    enemyTitle: stageName => stageName,
    setIsShown: isShown => {
      DI.ModelMgr.ModelStage.ishowBattle = isShown;
    },
    isAuto: () => DI.ModelMgr.ModelStage.isAutoBattleNext,
    showVictory: battle => DI.CtrlMgr.CtrlBattle.addBattlePoolWin(battle, enumBattleType.stage),
    showPoolWin: battle => DI.CtrlMgr.CtrlBattle.battleStageWin.load(battle),
    resume: report => DI.CtrlMgr.CtrlBattle.enterBattle({ report, autoHide: true }),
  },
} satisfies BattleModes;
