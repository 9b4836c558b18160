import { DI } from '#app/controller/di';
import type { BattleEnterParam } from '#app/game/battle/battle-enter-param';
import { isWinner } from '#app/game/battle/entry/outcome';
import type { CmdBattleReportVO } from '#app/generated/messages';
import { RequestStartBattle } from '#app/generated/requests';

/** Guards give way without a fight to a team that is this many times as strong. */
const overwhelming = 1.5;

/**
 * Fights a floor that the server has let the player begin. Whoever climbs on, and is far stronger than the guards, sees
 * at once what he has won.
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
  const { report } = answer;
  if (!isShown && isWalkover(report)) {
    winAtOnce({ report, refId });
    return;
  }
  if (isShown) tower.ishowBattle = true;
  DI.CtrlMgr.CtrlBattle.enterBattle({ report, refId, autoHide: !tower.ishowBattle });
}

function isWalkover(report: CmdBattleReportVO): boolean {
  const [own, theirs] = [report.leftBattleInfo, report.rightBattleInfo].map(({ power }) => Number(power));
  return isWinner(report) && own >= overwhelming * theirs;
}

function winAtOnce(battle: BattleEnterParam): void {
  const { battleMgr } = DI.CtrlMgr.CtrlBattle;
  DI.showTipFW('守军望风而逃，不战而胜');
  battleMgr.addReport(battle);
  void battleMgr.reqBattleEnd(battle);
}
