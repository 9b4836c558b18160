import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { CmdBattleReportVO } from '#app/generated/messages';
import type { BattleEnterParam } from '../battle-enter-param';
import { fightTypeOf } from '../fight-type';

/** In these nobody can lose: they are about how much harm is done. */
const alwaysWon: readonly enumBattleType[] = [
  enumBattleType.qiqinqizongElite,
  enumBattleType.qiqinqizongBoss,
  enumBattleType.guildBoss,
  enumBattleType.silkBoss,
  enumBattleType.bossServer_1,
  enumBattleType.bossServer_2,
  enumBattleType.bossServer_3,
];

/** Whether a battle ends well for the player. */
export function isWonByPlayer(battle: BattleEnterParam): boolean {
  const type = fightTypeOf(battle);
  if (alwaysWon.includes(type)) return true;
  if (type === enumBattleType.threevthree) return DI.ModelMgr.Model3v3.isWin;
  return isWinner(battle.report);
}

/** Whether a report names the player as the winner. */
export function isWinner({ winPlayerId }: CmdBattleReportVO): boolean {
  return winPlayerId === DI.CacheMgr.getCmdPlayer()?.playerId;
}
