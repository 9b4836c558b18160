/*
 * Registers the ornament screens with two controllers: the bag gets the information popup and the
 * selling screen, the hero controller gets the rest. The default export maps controller names to
 * objects of proxies and opening functions. The module declarations at the end add the same
 * members to the controllers' types, so that calls through `DI.CtrlMgr` type-check. Selling reuses
 * the bag's split panel, for which this code supplies the wording, the pieces and the request.
 */
import type { Screens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import { type SplitKind, SplitProxy } from '#app/game/bag/split-panel';
import { splitBy } from '#app/game/bag/split-requests';
import { RequestDecorationSpilt } from '#app/generated/requests';
import type { Int64 } from '#framework/proto/int64';
import { BagDecorationInfo } from './bag-decoration-info';
import { HeroDecorationListConvert } from './conversion-targets';
import { HeroDecorationShow } from './ornament-book';
import { HeroDecorationListPutOn } from './ornament-choice';
import { HeroDecorationConvert } from './ornament-convert';
import { HeroDecorationMain } from './ornament-main';
import { HeroDecorationRefine } from './ornament-refine';
import { HeroDecorationShop } from './ornament-shop';
import { HeroDecorationInfo2 } from './refining-chances';
import { HeroDecorationSuitPreview } from './suit-preview';

const ornaments: SplitKind = {
  action: '出售',
  name: '灵饰',
  // Pieces that carry a `monsterUniqueId` are left out, so an ornament bound to a hero isn't
  // offered for sale.
  pieces: () => DI.CacheMgr.getTlCmdDecorationVO().filter(({ monsterUniqueId }) => !monsterUniqueId),
  split: idList => splitBy(new RequestDecorationSpilt({ idList })),
};

export class BagDecorationSplit extends SplitProxy<readonly Int64[]> {
  override readonly kind = ornaments;

  /**
   * The screen is loaded with the ids themselves, as `sellOrnaments` does, so they pass through
   * without a lookup.
   */
  override chosen(ids: readonly Int64[]) {
    return ids;
  }
}

const ofBag = { BagDecorationInfo, BagDecorationSplit };

const ofHeroes = {
  HeroDecorationMain,
  HeroDecorationListPutOn,
  HeroDecorationInfo2,
  HeroDecorationRefine,
  HeroDecorationConvert,
  HeroDecorationListConvert,
  HeroDecorationSuitPreview,
  HeroDecorationShop,
  HeroDecorationShow,
  // Loads the proxy that the controller holds, so callers need neither the class nor an instance
  // of their own.
  openHeroDecorationShow: () => DI.CtrlMgr.CtrlHero.HeroDecorationShow.load(),
  openRefine: (decorationId: Int64) => DI.CtrlMgr.CtrlHero.HeroDecorationRefine.load(decorationId),
};

export default { CtrlBag: ofBag, CtrlHero: ofHeroes };

declare module '#app/game/bag/ctrl-bag' {
  interface CtrlBag extends Screens<typeof ofBag> {}
}

declare module '#app/game/hero/ctrl-hero' {
  interface CtrlHero extends Screens<typeof ofHeroes> {}
}
