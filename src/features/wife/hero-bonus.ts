/*
 * Sums the level and star attributes of all beauties on record into one bonus, the same for each
 * hero.
 */
import { sumsOf } from '#app/utils/attributes/attribute-sums';
import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';
import { attributesOfLevel, attributesOfStars } from './beauty-bonuses';

/** Beauties' attributes, which all heroes get. */
export default ((_hero, { records, rows }) => {
  const gifts = records('CmdMaidVO').flatMap(beauty => [
    ...attributesOfLevel(beauty, rows),
    ...attributesOfStars(beauty, rows),
  ]);
  // Rounds down after adding up: two shares of 0.6 give 1, not 0.
  return sumsOf(gifts).map(({ type, incValue, addValue }) => ({
    type,
    incValue: Math.floor(incValue),
    addValue: Math.floor(addValue),
  }));
}) satisfies HeroBonus;
