import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';

/** The divine weapons that a hero bears. */
export default (({ immortalsInfo }, { rows }) =>
  immortalsInfo.flatMap(({ immortalsRefId, star }) => {
    const [weapon] = rows('immortalsRef', { refId: immortalsRefId });
    return rows('skillRef', { id: weapon?.skill[star - 1] })[0]?.propertyEffect ?? [];
  })) satisfies HeroBonus;
