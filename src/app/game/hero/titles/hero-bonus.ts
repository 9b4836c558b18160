import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';

/** The title that a hero bears himself. */
export default (({ titleRefId }, { rows }) =>
  titleRefId ? (rows('ornamentRef', { refId: titleRefId })[0]?.effect ?? []) : []) satisfies HeroBonus;
