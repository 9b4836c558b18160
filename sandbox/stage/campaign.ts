import type { Player } from '#sandbox/core/player';
import { findRow, rows } from '#sandbox/core/tables';

/** How many stages of the campaign a player has won: none before his campaign has begun. */
export function stagesWon({ records }: Player): number {
  const current = records.CmdMainStageVO.find()?.currentStageId;
  return rows('stageRef_1').rows.findIndex(({ stageRefId }) => stageRefId === current) + 1;
}

/** How much more intelligence a player can hold. The stage that he stands before sets it. */
export function roomForIntelligence({ records, role }: Player): number {
  const { battleStageId = 0 } = records.CmdMainStageVO.find() ?? {};
  const { intelligenceMax = 0 } = findRow('stageRef_1', battleStageId, 'stageRefId') ?? {};
  return Math.max(intelligenceMax - role.informationPoints, 0);
}
