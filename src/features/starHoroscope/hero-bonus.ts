import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';
import { litStars } from './lit-stars';

/** Every hero gains from the stars of his player's destiny. */
export default ((_hero, { record, rows }) => {
  const destiny = record('CmdStarsVO');
  return destiny ? litStars(rows('starsSystemRef', {}), destiny).flatMap(({ effect }) => effect) : [];
}) satisfies HeroBonus;
