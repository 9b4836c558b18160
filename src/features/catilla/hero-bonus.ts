/*
 * Adds up what a worn tally gives its hero: base effects at its level, then random ones. Without a
 * tally, record or kind, the list is empty.
 */
import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';
import { baseEffects, randomEffects } from './tally-effects';

/** Attributes of the tiger tally that a hero wears. */
export default (({ catilla }, { record, rows }) => {
  const tally = catilla?.catillaId ? record('CmdCatillaVO', catilla.catillaId) : undefined;
  const [kind] = tally ? rows('catillaRef', { refId: tally.refId }) : [];
  return tally && kind ? [...baseEffects(rows, kind, tally.intensify), ...randomEffects(tally)] : [];
}) satisfies HeroBonus;
