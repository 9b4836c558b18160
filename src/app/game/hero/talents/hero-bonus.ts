import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';

/** Attributes from a hero's talents. Each talent is a skill. */
export default (({ talent }, { rows }) =>
  talent.flatMap(
    ({ talentRefId }) => rows('skillRef', { id: talentRefId })[0]?.propertyEffect ?? [],
  )) satisfies HeroBonus;
