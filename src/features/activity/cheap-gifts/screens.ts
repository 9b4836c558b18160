/*
 * Adds this folder's screens to `CtrlActivity`: the exported map names them for the program, the
 * merged interface for the type checker.
 */
import type { Screens } from '#app/controller/added-screens';
import { SuperGift } from './cheap-gifts';
import { SuperGiftTips } from './purchase-tips';

const screens = { superGift4: SuperGift, superGiftTips: SuperGiftTips };

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
