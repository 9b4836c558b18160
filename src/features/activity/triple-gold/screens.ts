/*
 * Registers the triple treasure screen under `CtrlActivity`, as a value and as a type.
 */
import type { Screens } from '#app/controller/added-screens';
import { ActivityTripleTreasure } from './triple-gold';

const screens = { activityTripleTreasure: ActivityTripleTreasure };

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
