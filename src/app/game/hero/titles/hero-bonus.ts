import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';

/** Attributes from a hero's title. */
export default (({ titleRefId }, { rows }) =>
  titleRefId ? (rows('ornamentRef', { refId: titleRefId })[0]?.effect ?? []) : []) satisfies HeroBonus;
