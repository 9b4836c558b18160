import type { CmdMonsterVO } from '#app/generated/messages';

/** A place where a hero wears something, such as his weapon's or that of his left rune. */
export interface GearPlace {
  hero: CmdMonsterVO;
  /** Which of his places for this kind of gear, as the server counts them. */
  slot: number;
}

/**
 * What heroes wear: equipment, ornaments, gems, runes and whatever else there is works in one way. A kind of gear says
 * here what only it knows, and the shared pieces in this folder do the rest:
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
 * | the player sees | it is |
 * |-|-|
 * | a slot that lights up when he changes it, with a plus while something better lies in the bag | `GearSlot` |
 * | the pieces that fit, the worn one first, each with what it would do to the hero's power | `GearChoice` |
 * | everything about one piece | `GoodsFloat` and `showCell`, in the bag |
 * | attributes now and after the next step, or all of them in one list | `showNext`, `attributeGain`, `summedEffects` |
 * | what a step costs, and what is missing | `showNeed`, `showNeedCell`, `canPay` |
 * | how a step has changed the hero | `followHero` |
 * | the heads of his team, to go on with | `TeamHeads` |
 *
 * Two more files make a kind complete. `hero-bonus.ts` in its folder counts the attributes that it gives, once for the
 * client and the stand-in server (`HeroBonus`). And its handlers in `sandbox/` export `unequip`, which puts it
 * back into the bag before a hero is used up.
 */
export interface GearKind<Piece> {
  /** The player's pieces that fit a slot, whoever wears them. */
  piecesFor(slot: number): readonly Piece[];
  /** Which goods it is. */
  refIdOf(piece: Piece): number;
  /** Whether nobody wears it. */
  isFree(piece: Piece): boolean;
  wornAt(place: GearPlace): Piece | undefined;
  /** For `sort`: better ones come first. */
  order(left: Piece, right: Piece): number;
  /** What changes in the hero's record when he wears a piece there, or nothing. */
  heroWith(place: GearPlace, piece?: Piece): Partial<CmdMonsterVO>;
  /** Asks the server. Gives nothing when it refuses. */
  putOn(place: GearPlace, piece: Piece): Promise<unknown>;
  takeOff(place: GearPlace, piece: Piece): Promise<unknown>;
}

/** What a player can choose from for a place: what is worn there, then all that nobody wears, the best first. */
export function choicesFor<Piece>(kind: GearKind<Piece>, place: GearPlace): Piece[] {
  const worn = kind.wornAt(place);
  const free = kind.piecesFor(place.slot).filter(piece => piece !== worn && kind.isFree(piece));
  free.sort((left, right) => kind.order(left, right));
  return worn ? [worn, ...free] : free;
}
