/*
 * Registers the super gift screen under `CtrlActivity`, both as a value and as a type.
 */
import type { Screens } from '#app/controller/added-screens';
import { ActivitySuperGift } from './super-gift';

const screens = { superGift: ActivitySuperGift };

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
