/*
 * Adapts ornaments to the shared gear interface, so that general gear code can list, compare and
 * equip them. Lookups, sorting and requests are passed on to ModelDecoration.
 */
import { DI } from '#app/controller/di';
import type { GearKind, HeroSlot } from '../gear/gear-kind';
import type { Decoration } from './decoration';

/** Ornaments as gear. Each of a hero's four slots accepts its own type. */
export const ornaments: GearKind<Decoration> = {
  piecesFor: slot => DI.ModelMgr.ModelDecoration.Decorations.filter(({ type }) => type === slot),
  refIdOf: ({ refId }) => refId,
  isFree: ({ hadPutOn }) => !hadPutOn,
  wornAt: ({ hero, slot }) =>
    DI.ModelMgr.ModelDecoration.wornBy(hero.decoration.filter(({ type }) => type === slot))[0],
  order: (left, right) => DI.ModelMgr.ModelDecoration.sort(left, right),
  // Describes the slots as they would be with the piece, without changing the hero: the slot's old
  // entry is left out and the new one appended. Without a piece the slot has no entry.
  heroWith: (place, piece) => ({ decoration: [...others(place), ...entry(place, piece)] }),
  putOn: ({ hero }, { uniqueId }) =>
    DI.ModelMgr.ModelDecoration.CmdDecorationUpOrDownReqMsg(hero.monsterUniqueId, uniqueId),
  // Putting on and taking off share one request; hero id 0 means that nobody wears the piece.
  takeOff: (_place, { uniqueId }) => DI.ModelMgr.ModelDecoration.CmdDecorationUpOrDownReqMsg(0, uniqueId),
};

function others({ hero, slot }: HeroSlot) {
  return hero.decoration.filter(({ type }) => type !== slot);
}

function entry({ slot }: HeroSlot, piece: Decoration | undefined) {
  return piece ? [{ type: slot, decorationId: piece.uniqueId }] : [];
}
