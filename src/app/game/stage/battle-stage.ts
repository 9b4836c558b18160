import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Battle mode of the campaign. Battles that are running at a logout resume after the next login. */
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
