/*
 * Goes through the rank controller with a callback and doesn't wait, so click handlers can call it
 * directly.
 */
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { Int64 } from '#framework/proto/int64';

/** Opens the card of a participant. */
export function openCard(playerId: Int64, fightType = enumBattleType.jiuzhou): void {
  void DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRoleInfo(playerId, fightType));
}
