import { UIExtendMgr } from '#app/base/ui-extend-mgr';
import { DI } from '#app/controller/di';
import { createServices } from '#app/create-services';
import type { CmdBattleReportVO } from '#app/generated/messages';
import { type Display, median } from './display';

/** Frames until both armies stand on the field, and how many are timed then. */
const opening = 240;
const frameCount = 600;

/** The median of the milliseconds that scripts take for a frame of a battle at double speed. */
export async function watchBattle(display: Display, report: CmdBattleReportVO): Promise<number> {
  createServices();
  UIExtendMgr.initUIExtend();
  await display.whileLoading(DI.Ref.initAsync());
  DI.ModelMgr.ModelTime.setServerTimeByPlayerEnter(Date.now());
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
