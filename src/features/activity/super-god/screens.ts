/*
 * Registers the super god screen under `CtrlActivity`, as a value and as a type.
 */
import type { Screens } from '#app/controller/added-screens';
import { ActivitySuperGod } from './super-god';

const screens = { activitySuperGod: ActivitySuperGod };

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
