/*
 * Adds the free gift to CtrlActivity as `_freeGift`, with its type.
 */
import type { Screens } from '#app/controller/added-screens';
import { FreeGift } from './free-gift';

const screens = { _freeGift: FreeGift };

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
