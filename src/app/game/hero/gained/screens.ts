/*
 * Adds the `heroGained` screen to `CtrlHero`, both as an object and in its type.
 */
import type { Screens } from '#app/controller/added-screens';
import { HeroGained } from './hero-gained';

const screens = { heroGained: HeroGained };

export default { CtrlHero: screens };

declare module '../ctrl-hero' {
  interface CtrlHero extends Screens<typeof screens> {}
}
