/*
 * Registers the event screen on CtrlActivity, and merges its type into that interface.
 */
import type { Screens } from '#app/controller/added-screens';
import { ActivityWushen } from './wushen';

const screens = { activityWushen: ActivityWushen };

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
