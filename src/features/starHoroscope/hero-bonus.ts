import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';
import { litStars } from './lit-stars';

/** Attributes that every hero gains from the player's lit stars. */
export default ((_hero, { record, rows }) => {
  const destiny = record('CmdStarsVO');
  return destiny ? litStars(rows('starsSystemRef', {}), destiny).flatMap(({ effect }) => effect) : [];
}) satisfies HeroBonus;
