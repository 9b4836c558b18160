/*
 * Adds the skin screen and its attribute popup to the hero controller, along with a function to
 * open each. The declaration at the end gives the controller's type the same members.
 */
import type { Screens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { HeroSkin } from './hero-skin';
import { HeroSkinAttr } from './hero-skin-attr';

const screens = {
  _heroSkin: HeroSkin,
  _heroSkinAttr: HeroSkinAttr,
  openLayerHeroSkin: (hero: CmdMonsterVO) => DI.CtrlMgr.CtrlHero._heroSkin.load(hero),
  openLayerHeroSkinAttr: (skinId: number) => DI.CtrlMgr.CtrlHero._heroSkinAttr.load(skinId),
};

export default { CtrlHero: screens };

declare module '#app/game/hero/ctrl-hero' {
  interface CtrlHero extends Screens<typeof screens> {}
}
