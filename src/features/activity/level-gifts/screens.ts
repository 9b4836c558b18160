/*
 * Adds the red packet screen to CtrlActivity as redGift, at runtime and in its type.
 */
import type { Screens } from '#app/controller/added-screens';
import { ActivityRedGift } from './red-gift';

const screens = { redGift: ActivityRedGift };

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
