/*
 * Turns the horse a hero rides into a list of bonuses for the fight power calculation. Rows and
 * records come through the functions passed in, not from the global caches, and the horse's own
 * attributes are followed by the effects of its skills.
 */
import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';
import type { FindRow } from '#app/utils/attributes/fight-power-property';
import { attributesOf, skillEffects } from './stable/horse-attributes';

/** Bonus that a horse gives its rider. */
export default (({ battleHorseUniqueId }, { record, rows }) => {
  const horse = battleHorseUniqueId ? record('CmdBattleHorseVO', battleHorseUniqueId) : undefined;
  // A hero without a horse, or one whose record can't be found, gets an empty list.
  if (!horse) return [];
  // Narrows a query for many rows to its first match, the form both helpers expect; the column is
  // refId unless they name another.
  const findRow: FindRow = (table, value, column = 'refId') => rows(table, { [column]: value } as never)[0];
  // Renames value to incValue, so that attributes and skill effects can share one list.
  const attributes = attributesOf(findRow, horse).map(({ type, value }) => ({ type, incValue: value }));
  return [...attributes, ...skillEffects(findRow, horse)];
}) satisfies HeroBonus;
