/*
 * Collects the attribute effects that a hero gains from ornaments: those of each piece, then those
 * of the suits and of the suits' skills. Records and rows are read only through the functions
 * passed in. The result is a flat list in which an attribute may occur several times.
 */
import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';
import { baseEffects, refinedEffects, suitsAmong } from './ornament-effects';

/** Returns the row for a number of pieces. That for four includes the bonuses for two. */
const stepOf = (pieces: number): number => (pieces < 4 ? 2 : 4);

/** Attributes of a hero's ornaments and their suits. */
export default (({ decoration }, { record, rows }) => {
  // Skips empty slots and pieces whose record or row is not found.
  const worn = decoration.flatMap(({ decorationId }) => {
    const piece = decorationId ? record('CmdDecorationVO', decorationId) : undefined;
    const [kind] = piece ? rows('decorationRef', { refId: piece.refId }) : [];
    return piece && kind ? [{ piece, kind }] : [];
  });
  const { suitRefIds, suitNum, suitStar } = suitsAmong(worn.map(({ kind }) => kind));
  // Three pieces of a suit with stars 3, 4 and 5 use the row for star 3 and number 2.
  const suits = suitRefIds.flatMap(refId =>
    rows('decorationSuitRef', { refId, star: suitStar[refId], number: stepOf(suitNum[refId]) }),
  );
  const skills = suits.flatMap(({ skill }) => (skill ? rows('skillRef', { id: skill }) : []));
  return [
    ...worn.flatMap(({ piece, kind }) => baseEffects(rows, kind, piece.intensify)),
    ...worn.flatMap(({ piece, kind }) => refinedEffects(rows, piece, kind, kind.star)),
    ...suits.flatMap(({ effect }) => effect),
    ...skills.flatMap(({ propertyEffect }) => propertyEffect ?? []),
  ];
}) satisfies HeroBonus;
