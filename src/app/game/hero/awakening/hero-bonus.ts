import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';
import { effectsOf } from './fate-stars';

/** The stars that a hero has woken, and what he has learnt by that. */
export default (({ monsterAwake, monsterAwakeSkillRefId }, { findSetting, rows }) => {
  if (!monsterAwake.length) return [];
  const stars = findSetting('monsterAwakeConfigRef', 'stars') ?? [];
  return [
    ...monsterAwake.flatMap(woken => effectsOf(stars[woken.type - 1], woken)),
    ...(rows('skillRef', { id: monsterAwakeSkillRefId })[0]?.propertyEffect ?? []),
  ];
}) satisfies HeroBonus;
