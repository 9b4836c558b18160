/*
 * Adds the two seven-day screens and the methods that open them to `CtrlActivity`. The module
 * declaration at the end gives the added members their types.
 */
import type { Screens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import { ActivitySevenDayGoal } from './goal';
import { SevenManeuver } from './maneuver';

const screens = {
  activitySevenDayGoal: ActivitySevenDayGoal,
  sevenManeuver: SevenManeuver,

  // Both screens open only after the server has answered.

  async showLayerActivitySevenDayGoal(): Promise<void> {
    // Day 1 is enough to open with, as any day's answer also brings the points and the end time.
    // Without an answer the screen stays closed.
    if (!(await DI.ModelMgr.ModelAct.requestCmdSevenDayGoalInfo(1))) return;
    DI.CtrlMgr.CtrlActivity!.activitySevenDayGoal.load();
  },

  async showLayerActivitysevenManeuver(): Promise<void> {
    if (!(await DI.ModelMgr.ModelAct.requestSevenDayManeuverInfo(1))) return;
    DI.CtrlMgr.CtrlActivity!.sevenManeuver.load();
  },
};

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
