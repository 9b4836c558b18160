import type { Player } from './core/player';
import { rows } from './core/tables';

/** How many stages of the campaign a player has won: none before his campaign has begun. */
export function stagesWon({ records }: Player): number {
  const current = records.CmdMainStageVO.find()?.currentStageId;
  return rows('stageRef_1').rows.findIndex(({ stageRefId }) => stageRefId === current) + 1;
}
