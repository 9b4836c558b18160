import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Battles in the trial tower. A request of their own ends them, and the result opens after its answer. */
export default {
  [enumBattleType.towerS]: {
    enemyTitle: stageName => stageName,
    setIsShown: ishowBattle => Object.assign(DI.ModelMgr.ModelTowerS, { ishowBattle }),
    isAuto: () => DI.ModelMgr.ModelTowerS.isAutoBattleNext,
    showVictory: battle => {
      const { ModelTowerS } = DI.ModelMgr;
      const showResult = (): void => {
        ModelTowerS.CmdTrialTowerInfoReqMsg();
        DI.CtrlMgr.CtrlBattle.addTowerWin(battle);
      };
      ModelTowerS.CmdTrialTowerEndReqMsg(battle.refId ?? 0, true, showResult, battle.report.battleId);
    },
  },
} satisfies BattleModes;
