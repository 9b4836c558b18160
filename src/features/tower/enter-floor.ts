import { DI } from '#app/controller/di';
import { RequestStartBattle } from '#app/generated/requests';

/**
 * Fights a floor that the server has let the player begin.
 *
 * @param tower - knows whether the player watches its battles
 * @param isShown - the player wants to see this one, also when he turned away from the last one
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
