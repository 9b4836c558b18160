import type { Player } from '../player';
import { findRow } from '../tables';

/** A new player stands before the first stage. */
export function enter({ records, world }: Player): void {
  if (records.CmdMainStageVO.size) return;
  records.CmdMainStageVO.put({
    currentStageId: 0,
    battleStageId: findRow('stageRef_1', 0, 'preStage')?.stageRefId,
    startTimestamp: world.seconds,
    passTime: 0,
  });
}
