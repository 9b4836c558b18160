import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Battles in the climb tower. A request of their own ends them, and the result opens after its answer. */
export default {
  [enumBattleType.tower]: {
    enemyTitle: stageName => stageName,
    setIsShown: ishowBattle => Object.assign(DI.ModelMgr.ModelTower, { ishowBattle }),
    isAuto: () => DI.ModelMgr.ModelTower.isAutoBattleNext,
    showVictory: battle => {
      const { ModelTower } = DI.ModelMgr;
      const showResult = (): void => {
        ModelTower.CmdClimbTowerInfoReqMsg();
        DI.CtrlMgr.CtrlBattle.addTowerWin(battle);
      };
      ModelTower.CmdClimbTowerEndReqMsg(battle.refId ?? 0, true, showResult, battle.report.battleId);
    },
  },
} satisfies BattleModes;
