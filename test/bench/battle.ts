import { DI } from '#app/controller/di';
import type { CmdBattleReportVO } from '#app/generated/messages';
import { type Display, median } from './display';
import { prepareGame } from './prepare-game';

/** Frames until both armies stand on the field, and the number of frames timed after that. */
const opening = 240;
const frameCount = 600;

/** Returns the median script time per frame, in milliseconds, of a battle at double speed. */
export async function watchBattle(display: Display, report: CmdBattleReportVO): Promise<number> {
  await prepareGame(display);
  DI.CtrlMgr.CtrlBattle.enterBattle({ report, justWatch: true });
  const times: number[] = [];
  for (let frame = 0; frame < opening + frameCount; frame++) {
    if (frame === opening) DI.ModelMgr.Modelbattle.battleSpeed = 2;
    const time = await display.timeFrame(() => {});
    if (frame >= opening) times.push(time);
  }
  DI.CtrlMgr.CtrlBattle.closeBattle();
  return median(times);
}
