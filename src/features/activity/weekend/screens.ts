/*
 * Adds the weekend window to `CtrlActivity` as `weekPreferential`, in value and in type.
 */
import type { Screens } from '#app/controller/added-screens';
import { WeekPreferential } from './weekend';

const screens = { weekPreferential: WeekPreferential };

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
