/*
 * Adds the banquet's main screen to CtrlActivity under the name banquetMian, for both runtime and
 * types.
 */
import type { Screens } from '#app/controller/added-screens';
import { ActivityBanquetMain } from './banquet-main';

const screens = { banquetMian: ActivityBanquetMain };

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
