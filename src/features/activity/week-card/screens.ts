/*
 * Adds the week card window to `CtrlActivity` as `activityWeekCard`, in value and in type.
 */
import type { Screens } from '#app/controller/added-screens';
import { ActivityWeekCard } from './week-card';

const screens = { activityWeekCard: ActivityWeekCard };

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
