import { DI } from '#app/controller/di';
import type { CmdBattleReportVO } from '#app/generated/messages';
import { ResourceMgr } from '#engine/resource-mgr';
import type { Component } from '#platform/ui/component';
import { BattleTally } from './battle-tally';
import { findUnit } from './counted-unit';

/** Shows the hero who has done most for the player's victory. */
export function showChampion(com: Component, report: CmdBattleReportVO): void {
  const hero = DI.Ref.RefMgrmonsterRef.getRef('refId', championOf(report));
  com.tm('triumph.img_hero').icon = ResourceMgr.handlePath(hero?.cardUrl ?? '');
}

/** Nobody has done anything when the enemies have given in: then the first hero of the team stands for it. */
export function championOf(report: CmdBattleReportVO): number | undefined {
  const tally = new BattleTally(report);
  const [side, entries] = tally.isLeftWinner
    ? [report.leftBattleInfo, tally.left]
    : [report.rightBattleInfo, tally.right];
  const [best] = entries
    .map(entry => ({ heroRefId: findUnit(side, entry).heroRefId, damage: entry.damage }))
    .filter(({ heroRefId }) => heroRefId)
    .sort((a, b) => b.damage - a.damage);
  return best?.heroRefId ?? side.monsterInfo[0]?.monsterRefId;
}
