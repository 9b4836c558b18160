import type { HeroBonus } from '#app/utils/fight-power-bonuses';
import type { AwakeningStar } from './model-hero-awake';

/** The stars that a hero has woken, and what he has learnt by that. */
export default (({ monsterAwake, monsterAwakeSkillRefId }, { rows }) => {
  if (!monsterAwake.length) return [];
  const stars: readonly AwakeningStar[] = rows('monsterAwakeConfigRef', { key: 'stars' })[0]?.value ?? [];
  return [
    ...monsterAwake.flatMap(({ type, level }) => stars[type - 1]?.effect[level - 1] ?? []),
    ...(rows('skillRef', { id: monsterAwakeSkillRefId })[0]?.propertyEffect ?? []),
  ];
}) satisfies HeroBonus;
