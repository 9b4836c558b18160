/*
 * Registers the starter gift screen on `CtrlActivity` as `_enlightenGift` and types it there.
 */
import type { Screens } from '#app/controller/added-screens';
import { EnlightenGift } from './starter-gift';

const screens = { _enlightenGift: EnlightenGift };

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
