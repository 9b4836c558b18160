import { DI } from '#app/controller/di';
import { CmdStatisticsObjType } from '#app/generated/enums';
import type { CmdBattleReportVO, CmdMonsterInfo } from '#app/generated/messages';
import { largePortrait } from '#app/widgets/heroes/large-portrait';
import type { Component } from '#platform/ui/component';
import { BattleTally } from './battle-tally';

/** Shows the hero who has done most for the player's victory, in the clothes that he wears. */
export function showChampion(com: Component, report: CmdBattleReportVO): void {
  const { monsterRefId, skinRefId } = championOf(report) ?? {};
  com.tm('triumph.img_hero').icon = largePortrait(monsterRefId, skinRefId);
}

/**
 * Some battles count as a victory although the enemy still stands: it is always a hero of the player's. Nobody has done
 * anything when the enemies have given in: then the first hero of the team stands for it.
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
