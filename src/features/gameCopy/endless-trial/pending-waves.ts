import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { CmdBattleReportVO } from '#app/generated/messages';

/** Returns the running battles of the endless trial: the newest one of each wave, in the order of the waves. */
export function pendingWaves(reports: readonly CmdBattleReportVO[]): CmdBattleReportVO[] {
  const newest = new Map<number, CmdBattleReportVO>();
  for (const report of reports) {
    const { stageRefId, battleStartTime } = report;
    if (DI.Ref.getStageRefByRefId(stageRefId)?.fightType !== enumBattleType.endlessTrail) continue;
    const known = newest.get(stageRefId);
    if (!known || known.battleStartTime < battleStartTime) newest.set(stageRefId, report);
  }
  return [...newest.values()].sort((one, other) => one.stageRefId - other.stageRefId);
}
