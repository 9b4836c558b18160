/*
 * Registers the summon task screen on `CtrlActivity` as `activitySummonHundredMain` and types it
 * there.
 */
import type { Screens } from '#app/controller/added-screens';
import { ActivitySummonHundredMain } from './summon-hundred';

const screens = { activitySummonHundredMain: ActivitySummonHundredMain };

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
