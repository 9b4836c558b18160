/*
 * Sets the options of god war battles; a victory first adds the win screen, then announces the
 * stage as won, so listeners run after that call.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Options of battles in the god war. */
export default {
  [enumBattleType.wargod]: {
    canBeLeft: true,
    enemyTitle: stageName => stageName,
    showVictory: battle => {
      DI.CtrlMgr.CtrlBattle.addBattleWin(battle);
      const { stageRefId } = battle.report;
      DI.DIEvent.dispatchEvent(DIEventType.REPORT_END_RETURN, { stageRefId, isVictory: true });
    },
  },
} satisfies BattleModes;
