/*
 * Adds the talent screens to `CtrlHero`, as values through the default export and as types through
 * the module declaration, so that other code opens them by these keys.
 */
import type { Screens } from '#app/controller/added-screens';
import { HeroTalentChange } from './hero-talent-change';
import { HeroTalentLvUp, HeroTalentReset } from './hero-talent-lv-up';
import { HeroTalentMain } from './hero-talent-main';

const screens = {
  heroTalentMain: HeroTalentMain,
  heroTalentLvUp: HeroTalentLvUp,
  heroTalentChange: HeroTalentChange,
  heroTalentReset: HeroTalentReset,
};

export default { CtrlHero: screens };

declare module '../ctrl-hero' {
  interface CtrlHero extends Screens<typeof screens> {}
}
