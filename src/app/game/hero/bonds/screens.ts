/*
 * Adds the bond screens to the hero controller: three layers and the functions that open them. The
 * openers find their layer on `CtrlHero` when called, which lets the screens open each other
 * without importing one another.
 */
import type { Screens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import type { Int64 } from '#framework/proto/int64';
import type { BondRow } from './bond-rules';
import { HeroFetter } from './hero-fetter';
import { HeroFetterSelect } from './hero-fetter-select';
import { HeroUnion } from './hero-union';

const screens = {
  _heroUnion: HeroUnion,
  _heroFetter: HeroFetter,
  _heroFetterSelect: HeroFetterSelect,
  openHeroUnion: () => DI.CtrlMgr.CtrlHero._heroUnion.load(),
  openHeroFetter: (heroId: Int64) => DI.CtrlMgr.CtrlHero._heroFetter.load(heroId),
  // Packs both arguments into the single object that the selection layer gets as its parameters.
  openHeroFetterSelect: (monsterId: Int64, ref: BondRow) =>
    DI.CtrlMgr.CtrlHero._heroFetterSelect.load({ monsterId, ref }),
};

export default { CtrlHero: screens };

declare module '#app/game/hero/ctrl-hero' {
  interface CtrlHero extends Screens<typeof screens> {}
}
