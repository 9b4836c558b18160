/*
 * Registers the title screen for `CtrlHero` and adds it to that class's type.
 */
import type { Screens } from '#app/controller/added-screens';
import { HeroTitle } from './hero-title';

const screens = { HeroTitle };

export default { CtrlHero: screens };

declare module '#app/game/hero/ctrl-hero' {
  interface CtrlHero extends Screens<typeof screens> {}
}
