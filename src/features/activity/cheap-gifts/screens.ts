import type { Screens } from '#app/controller/added-screens';
import { SuperGift } from './super-gift';
import { SuperGiftTips } from './super-gift-tips';

const screens = { superGift4: SuperGift, superGiftTips: SuperGiftTips };

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
