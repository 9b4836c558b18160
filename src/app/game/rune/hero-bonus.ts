import type { RefRow } from '#app/ref/ref-rows';
import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';

/**
 * Bonuses of a hero's runes: each skill once, at its highest level, and those of refining. Attributes are added
 * elsewhere.
 */
export default (({ rune: worn }, { rows }) => {
  const skills = new Map<string, RefRow<'skillRef'>>();
  for (const { skillRefId: id } of worn.flatMap(({ skill }) => skill)) {
    const [skill] = rows('skillRef', { id });
    if (skill && skill.level > (skills.get(skill.name)?.level ?? 0)) skills.set(skill.name, skill);
  }
  const steps = worn.flatMap(({ levelUpTimes }) =>
    levelUpTimes ? rows('runeLevelUpRef', {}).filter(({ number }) => number <= levelUpTimes) : [],
  );
  return [
    ...[...skills.values()].flatMap(({ propertyEffect }) => propertyEffect ?? []),
    ...steps.flatMap(({ effect }) => effect),
  ];
}) satisfies HeroBonus;
