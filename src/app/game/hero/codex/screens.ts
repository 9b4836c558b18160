/*
 * Exports the codex page as the `bookInfo` screen of `CtrlHero` and adds it to that class's type.
 */
import type { Screens } from '#app/controller/added-screens';
import { HeroBookInfo } from './hero-book-info';

const screens = { bookInfo: HeroBookInfo };

export default { CtrlHero: screens };

declare module '../ctrl-hero' {
  interface CtrlHero extends Screens<typeof screens> {}
}
