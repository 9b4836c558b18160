import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';

/** The talents that a hero has chosen: each is a skill. */
export default (({ talent }, { rows }) =>
  talent.flatMap(
    ({ talentRefId }) => rows('skillRef', { id: talentRefId })[0]?.propertyEffect ?? [],
  )) satisfies HeroBonus;
