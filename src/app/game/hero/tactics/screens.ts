/*
 * Adds the book screens to `CtrlHero`, both as values through the default export and as types
 * through the module declaration. The keys are the names that callers use, such as
 * `CtrlHero.heroArtofwarGet`, so renaming one changes every call.
 */
import type { Screens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import { HeroArtofwar, HeroArtofwarLuck } from './hero-artofwar';
import { HeroArtofwarForget } from './hero-artofwar-forget';
import { HeroArtofwarGet } from './hero-artofwar-get';
import { HeroArtofwarSelect } from './hero-artofwar-select';

const screens = {
  heroArtofwar: HeroArtofwar,
  heroArtofwarGet: HeroArtofwarGet,
  heroArtofwarSelect: HeroArtofwarSelect,
  heroArtofwarForget: HeroArtofwarForget,
  _luckArtofwar: HeroArtofwarLuck,
  /** @param grade - grade of the skills that a lucky recast gives */
  showArtofwarLuck: (grade?: number) => DI.CtrlMgr.CtrlHero._luckArtofwar.load(grade),
};

export default { CtrlHero: screens };

declare module '../ctrl-hero' {
  interface CtrlHero extends Screens<typeof screens> {}
}
