/*
 * Adapts tallies to the general gear code by mapping its operations to `ModelCatilla` or to fields
 * of the tally and the hero.
 */
import { DI } from '#app/controller/di';
import type { GearKind } from '#app/game/hero/gear/gear-kind';
import type { Catilla } from './catilla';

/** Tallies as a kind of gear. Each hero wears one. */
export const tallies: GearKind<Catilla> = {
  piecesFor: () => DI.ModelMgr.ModelCatilla.catillaList,
  refIdOf: ({ refId }) => refId,
  isFree: ({ hadPutOn }) => !hadPutOn,
  wornAt: ({ hero }) => DI.ModelMgr.ModelCatilla.getCatillaVo(hero.catilla?.catillaId ?? 0),
  order: (left, right) => DI.ModelMgr.ModelCatilla.catillaSortFun(left, right),
  // An id of 0 stands for no tally, as in `wornAt`, so leaving out `tally` describes the hero
  // without one.
  heroWith: (_place, tally) => ({ catilla: { catillaId: tally?.uniqueId ?? 0 } }),
  putOn: ({ hero }, { uniqueId }) =>
    DI.ModelMgr.ModelCatilla.reqCatillaUpOrDown(uniqueId, hero.monsterUniqueId),
  takeOff: (_place, { uniqueId }) => DI.ModelMgr.ModelCatilla.reqCatillaUpOrDown(uniqueId),
};
