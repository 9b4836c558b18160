import type { CmdMonsterVO } from '#app/generated/messages';

/** A hero's slot for gear, such as that for his weapon or his left rune. */
export interface HeroSlot {
  hero: CmdMonsterVO;
  /** Number of the slot among those for this kind of gear, as in the server's records. */
  slot: number;
}

/**
 * Describes a kind of gear, such as equipment, ornaments, gems or runes. The shared classes in this folder do the rest:
 *
 * ```ts
 * export const ornaments: GearKind<Decoration> = {
 *   piecesFor: slot => DI.ModelMgr.ModelDecoration.Decorations.filter(({ type }) => type === slot),
 *   refIdOf: ({ refId }) => refId,
 *   isFree: ({ hadPutOn }) => !hadPutOn,
 *   wornAt: ({ hero, slot }) => DI.ModelMgr.ModelDecoration.getDecorationVo(idAt(hero, slot)),
 *   order: (left, right) => DI.ModelMgr.ModelDecoration.sort(left, right),
 *   heroWith: ({ hero, slot }, piece) => ({ decoration: [...others(hero, slot), ...entry(slot, piece)] }),
 *   putOn: ({ hero }, { uniqueId }) => ask(hero.monsterUniqueId, uniqueId),
 *   takeOff: (_place, { uniqueId }) => ask(0, uniqueId),
 * };
 * ```
 *
 * | to show | use |
 * |-|-|
 * | a slot that lights up after a change, with a plus if the bag has something better | `GearSlot` |
 * | the pieces for a slot, the equipped one first, each with the difference in power | `GearChoice` |
 * | the details of a piece | `GoodsPopup` and `showCell`, in the bag |
 * | current attributes and those of the next step, or a sum of them | `showNext`, `attributeGain`, `summedEffects` |
 * | costs, and what is missing | `showNeed`, `showNeedCell`, `canPay` |
 * | how a step has changed the hero | `followHero` |
 * | the avatars of the team, to select another hero | `TeamAvatars` |
 *
 * Each kind also needs two other files. `hero-bonus.ts` in its folder returns its attributes, for the client and the
 * stand-in server (`HeroBonus`). Its handlers in `sandbox/` export `unequip`, which returns the gear to the bag before
 * a hero is consumed.
 */
export interface GearKind<Piece> {
  /** Returns all pieces that fit a slot, including those worn by other heroes. */
  piecesFor(slot: number): readonly Piece[];
  /** Returns the id of the goods. */
  refIdOf(piece: Piece): number;
  /** Returns whether no hero wears the piece. */
  isFree(piece: Piece): boolean;
  wornAt(place: HeroSlot): Piece | undefined;
  /** Comparator for `sort`: better pieces first. */
  order(left: Piece, right: Piece): number;
  /** Returns the fields of the hero's record that change if he wears this piece, or none, in the slot. */
  heroWith(place: HeroSlot, piece?: Piece): Partial<CmdMonsterVO>;
  /** Sends the request. Resolves to `undefined` if the server refuses. */
  putOn(place: HeroSlot, piece: Piece): Promise<unknown>;
  takeOff(place: HeroSlot, piece: Piece): Promise<unknown>;
}

/** Returns the pieces that the player can select for a slot: the equipped one, then all free ones, best first. */
export function choicesFor<Piece>(kind: GearKind<Piece>, place: HeroSlot): Piece[] {
  const worn = kind.wornAt(place);
  const free = kind.piecesFor(place.slot).filter(piece => piece !== worn && kind.isFree(piece));
  free.sort((left, right) => kind.order(left, right));
  return worn ? [worn, ...free] : free;
}
