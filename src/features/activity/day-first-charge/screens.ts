/*
 * Adds the screen of daily packs to `CtrlActivity`, with the merged interface giving it its type.
 */
import type { Screens } from '#app/controller/added-screens';
import { ActivityDayFirstCharge } from './day-first-charge';

const screens = { activityDayFirstCharge: ActivityDayFirstCharge };

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
