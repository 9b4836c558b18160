/*
 * Adds the privilege screen to `CtrlActivity`, both as a value and in its type.
 */
import type { Screens } from '#app/controller/added-screens';
import { ActivityGloryPrivilege } from './glory-privilege';

const screens = { activityGloryPrivilege: ActivityGloryPrivilege };

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
