import type { Player } from '#sandbox/core/player';
import { findRow, rows } from '#sandbox/core/tables';

/** Number of campaign stages that the player has won. */
export function stagesWon({ records }: Player): number {
  const current = records.CmdMainStageVO.find()?.currentStageId;
  return rows('stageRef_1').rows.findIndex(({ stageRefId }) => stageRefId === current) + 1;
}

/** Amount of intelligence that the player can still receive. The maximum depends on the current stage. */
export function maxIntelligenceGain({ records, role }: Player): number {
  const { battleStageId = 0 } = records.CmdMainStageVO.find() ?? {};
  const { intelligenceMax = 0 } = findRow('stageRef_1', battleStageId, 'stageRefId') ?? {};
  return Math.max(intelligenceMax - role.informationPoints, 0);
}
