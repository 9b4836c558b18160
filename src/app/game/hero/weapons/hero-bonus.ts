/*
 * Collects the effects of the skill that each weapon has at its star.
 */
import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';

/** Attributes of a hero's divine weapons. */
export default (({ immortalsInfo }, { rows }) =>
  immortalsInfo.flatMap(({ immortalsRefId, star }) => {
    const [weapon] = rows('immortalsRef', { refId: immortalsRefId });
    // Star 3 reads `skill[2]`. A missing weapon or skill row adds nothing.
    return rows('skillRef', { id: weapon?.skill[star - 1] })[0]?.propertyEffect ?? [];
  })) satisfies HeroBonus;
