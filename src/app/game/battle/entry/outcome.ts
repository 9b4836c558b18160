import { DI } from '#app/controller/di';
import type { CmdBattleReportVO } from '#app/generated/messages';

/** Whether the player has won the battle. */
export function isWinner({ winPlayerId }: CmdBattleReportVO): boolean {
  return winPlayerId === DI.CacheMgr.getCmdPlayer()?.playerId;
}
