import { DI } from '#app/controller/di';
import { CmdStatisticsObjType } from '#app/generated/enums';
import type { CmdBattleReportVO, CmdMonsterInfo } from '#app/generated/messages';
import { largePortrait } from '#app/widgets/heroes/large-portrait';
import type { Component } from '#platform/ui/component';
import { BattleTally } from './battle-tally';

/** Shows the portrait of the player's hero with the most damage, in its current skin. */
export function showChampion(com: Component, report: CmdBattleReportVO): void {
  const { monsterRefId, skinRefId } = championOf(report) ?? {};
  com.tm('triumph.img_hero').icon = largePortrait(monsterRefId, skinRefId);
}

/**
 * The player's hero with the most damage, even if the report names another winner: some battles count as a victory
 * although the enemy survives. Without any damage, the first hero of the team.
 */
export function championOf(report: CmdBattleReportVO): CmdMonsterInfo | undefined {
  const tally = new BattleTally(report);
  const isOnRight = report.rightBattleInfo.playerInfo.playerId === DI.CacheMgr.getCmdPlayer()?.playerId;
  const [side, entries] = isOnRight
    ? [report.rightBattleInfo, tally.right]
    : [report.leftBattleInfo, tally.left];
  const ofHeroes = entries.filter(({ type }) => type === CmdStatisticsObjType.Monster);
  const harm = new Map(ofHeroes.map(({ id, damage }) => [id, damage]));
  const harmOf = ({ id }: CmdMonsterInfo): number => harm.get(id) ?? 0;
  return side.monsterInfo.toSorted((one, other) => harmOf(other) - harmOf(one))[0];
}
