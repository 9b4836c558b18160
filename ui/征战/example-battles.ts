/*
 * Builds the parameters of a battle result from a sample report, the given goods and the current
 * player, who must exist before the call.
 */
import { DI } from '#app/controller/di';
import type { BattleEnterParam } from '#app/game/battle/battle-enter-param';
import type { Goods } from '#app/ref/row-shapes';
import { sampleReport, stageReport } from '#test/battle/sample-reports';

/** A battle that the player has won, with its rewards. */
export function wonBattle(goods: readonly Goods[], stageRefId?: number): BattleEnterParam {
  const { playerId, level } = DI.CacheMgr.getCmdPlayer()!;
  // An absent or zero stage id selects the general sample report.
  const report = stageRefId ? stageReport(stageRefId) : sampleReport();
  report.cmdBattleReward = { playerId, reward: { tlCmdGoods: goods.map(each => ({ ...each, id: 0 })) } };
  return { report, lv: level - 2, exp: 100 };
}
