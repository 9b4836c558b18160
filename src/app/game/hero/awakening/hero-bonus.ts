import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';
import { effectsOf } from './fate-stars';

/** Attributes of awakened stars, and of the skill learnt from them. */
export default (({ monsterAwake, monsterAwakeSkillRefId }, { findSetting, rows }) => {
  if (!monsterAwake.length) return [];
  const stars = findSetting('monsterAwakeConfigRef', 'stars') ?? [];
  return [
    ...monsterAwake.flatMap(woken => effectsOf(stars[woken.type - 1], woken)),
    ...(rows('skillRef', { id: monsterAwakeSkillRefId })[0]?.propertyEffect ?? []),
  ];
}) satisfies HeroBonus;
