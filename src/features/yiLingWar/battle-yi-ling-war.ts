import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleEnterParam } from '#app/game/battle/battle-enter-param';
import type { BattleModes } from '#app/game/battle/battle-mode';
import { isWinner } from '#app/game/battle/entry/outcome';

/** If a stage has several battles, shows the result of the last one that was watched. */
export default {
  [enumBattleType.yilingzhizhan]: {
    enemyTitle: stageName => stageName,
    canBeLeft: true,
    isWon: battle => isWinner(lastReport(battle)),
    showVictory: battle => DI.CtrlMgr.CtrlBattle.addTowerWin(lastOf(battle)),
    showDefeat: battle => {
      DI.DIEvent.dispatchEvent(DIEventType.YILING_BATTLE_FINISH);
      DI.CtrlMgr.CtrlBattle.addBattleFail(lastOf(battle));
    },
  },
} satisfies BattleModes;

/** The last watched battle, without the others. */
function lastOf(battle: BattleEnterParam): BattleEnterParam {
  return { ...battle, report: lastReport(battle), chain: undefined, extraReport: undefined };
}

function lastReport({ report, chain, extraReport = [] }: BattleEnterParam) {
  return chain?.at(-1 - extraReport.length) ?? report;
}
