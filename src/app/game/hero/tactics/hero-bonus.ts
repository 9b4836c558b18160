import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';

/** Attributes from the books of war that a hero has learnt. */
export default (({ tactics }, { rows }) =>
  tactics.flatMap(({ tacticsRefId, level }) => {
    const [firstLevel = 0] = rows('tacticsRef', { refId: tacticsRefId })[0]?.skillId ?? [];
    return rows('skillRef', { id: firstLevel + level - 1 })[0]?.propertyEffect ?? [];
  })) satisfies HeroBonus;
