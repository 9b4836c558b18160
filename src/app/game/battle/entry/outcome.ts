import { DI } from '#app/controller/di';
import type { CmdBattleReportVO } from '#app/generated/messages';

/** Whether a report names the player as the winner. */
export function isWinner({ winPlayerId }: CmdBattleReportVO): boolean {
  return winPlayerId === DI.CacheMgr.getCmdPlayer()?.playerId;
}
