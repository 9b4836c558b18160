/*
 * Titles each side with its player's name, unless the battle's mode has an `enemyTitle`, whose
 * result for this stage and report then replaces the name on the right.
 */
import { DI } from '#app/controller/di';
import type { enumBattleType } from '#app/enum/battle-type';
import type { CmdBattleReportVO } from '#app/generated/messages';
import { modeOf } from '../battle-modes';

/** Titles of both sides. */
export function sideTitles(report: CmdBattleReportVO, type: enumBattleType): [left: string, right: string] {
  const { stageRefId, leftBattleInfo, rightBattleInfo } = report;
  const stageName = DI.Ref.getStageRefByRefId(stageRefId)?.stageName ?? '';
  const enemyTitle = modeOf(type).enemyTitle?.(stageName, report) ?? rightBattleInfo.playerInfo.name;
  return [leftBattleInfo.playerInfo.name, enemyTitle];
}
