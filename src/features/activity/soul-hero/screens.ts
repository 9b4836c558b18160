/*
 * Registers the soul hero screen on `CtrlActivity` as `_soulHero` and types it there.
 */
import type { Screens } from '#app/controller/added-screens';
import { LimitSoulHero } from './soul-hero';

const screens = { _soulHero: LimitSoulHero };

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
