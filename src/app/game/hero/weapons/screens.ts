/*
 * Assigns the divine weapon screens, and the functions that open them, to the bag's and the
 * heroes' controllers. The functions look the screens up through `DI.CtrlMgr` when they are
 * called, so the controllers must have received these members by then. The module declarations at
 * the end make the same members known to the type checker.
 */
import type { Screens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import type { Int64 } from '#framework/proto/int64';
import { BagImmortalsDebrisDetailsts } from './bag-immortals-debris-details';
import { BagImmortalsDetails, type WeaponParams } from './bag-immortals-details';
import { BagImmortalsSplit } from './bag-immortals-split';
import { HeroImmortalsSelect } from './hero-immortals-select';
import { HeroImmortalsReset, HeroImmortalsUpStar } from './hero-immortals-up-star';

const forBag = {
  BagImmortalsDetails,
  BagImmortalsDebrisDetailsts,
  BagImmortalsSplit,

  showImmortalsDetails: (weapon: WeaponParams) => DI.CtrlMgr.CtrlBag.BagImmortalsDetails.load(weapon),
  showImmortalsDebrisDetails: (refId: number) => DI.CtrlMgr.CtrlBag.BagImmortalsDebrisDetailsts.load(refId),
  showBagImmortalsSplit({ refId }: { refId: number }): void {
    // Callers pass only the id. The count is read from the bag at this moment and handed to the
    // screen with it.
    const number = DI.ModelMgr.ModelBag.getBagItemNum(refId);
    DI.CtrlMgr.CtrlBag.BagImmortalsSplit.load({ cmdItem: { refId, number } });
  },
};

const forHeroes = {
  HeroImmortalsSelect,
  HeroImmortalsUpStar,
  HeroImmortalsReset,
  /** @param type - number of the hero's slot, from 1 */
  openHeroImmortalsSelect: (type: number, monsterUniqueId: Int64) =>
    DI.CtrlMgr.CtrlHero.HeroImmortalsSelect.load({ type, monsterUniqueId }),
  openHeroImmortalsUpStar: (weaponId: Int64) => DI.CtrlMgr.CtrlHero.HeroImmortalsUpStar.load(weaponId),
  openHeroImmortalsReset: (weaponId: Int64) => DI.CtrlMgr.CtrlHero.HeroImmortalsReset.load(weaponId),
};

/**
 * The keys name the controllers that receive the members.
 */
export default { CtrlBag: forBag, CtrlHero: forHeroes };

/**
 * Merges the members of `forBag` into the type `CtrlBag`. Since the type is derived with `typeof`,
 * a screen added above needs no second entry here. This has no effect at run time.
 */
declare module '#app/game/bag/ctrl-bag' {
  interface CtrlBag extends Screens<typeof forBag> {}
}

declare module '../ctrl-hero' {
  interface CtrlHero extends Screens<typeof forHeroes> {}
}
