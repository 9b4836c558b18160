/*
 * Adds the ranking screen to `CtrlActivity`, with the merged interface giving it its type there.
 */
import type { Screens } from '#app/controller/added-screens';
import { CrossServerRecharge } from './cross-server-recharge';

const screens = { crossServerRecharge: CrossServerRecharge };

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
