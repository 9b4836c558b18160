import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Battles at Yiling: a chain, of which the player sees one after another. */
export default {
  [enumBattleType.yilingzhizhan]: {
    showVictory: battle => DI.CtrlMgr.CtrlBattle.addTowerWin(battle),
    showDefeat: battle => {
      DI.DIEvent.dispatchEvent(DIEventType.YILING_BATTLE_FINISH);
      DI.CtrlMgr.CtrlBattle.addBattleFail(battle);
    },
  },
} satisfies BattleModes;
