/*
 * Connects battles of type `Grassland` to the shared battle code: a flag in `ModelStage` records
 * whether one is shown, another decides about automatic battles, and victories go through the pool
 * of `CtrlBattle`.
 */
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Battle mode of the grassland. */
export default {
  [enumBattleType.Grassland]: {
    setIsShown: isShown => {
      DI.ModelMgr.ModelStage.ishowBattleGrassland = isShown;
    },
    isAuto: () => DI.ModelMgr.ModelStage.isAutoBattleNextGrassand,
    showVictory: battle => DI.CtrlMgr.CtrlBattle.addBattlePoolWin(battle, enumBattleType.Grassland),
    showPoolWin: battle => DI.CtrlMgr.CtrlBattle.battleGrasslandWin.load(battle),
  },
} satisfies BattleModes;
