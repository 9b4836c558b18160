import { DI } from '#app/controller/di';
import { RequestStartBattle } from '#app/generated/requests';

/**
 * Starts the battle of a floor after the server has accepted the attempt.
 *
 * @param tower - stores whether the player watches its battles
 * @param isShown - shows this battle even if the player left the last one
 */
export async function enterFloor(
  tower: { ishowBattle: boolean },
  { refId, stageRefId, isShown }: { refId: number; stageRefId: number; isShown: boolean },
): Promise<void> {
  const answer = await DI.Net.send(new RequestStartBattle({ stageRefId }));
  if (!answer?.report) return;
  if (isShown) tower.ishowBattle = true;
  DI.CtrlMgr.CtrlBattle.enterBattle({ report: answer.report, refId, autoHide: !tower.ishowBattle });
}
