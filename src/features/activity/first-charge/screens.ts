/*
 * Adds one screen to CtrlActivity, and types the new member from the same map.
 */
import type { Screens } from '#app/controller/added-screens';
import { ActivityFirstCharge } from './first-charge';

const screens = { activityFirstCharge: ActivityFirstCharge };

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
