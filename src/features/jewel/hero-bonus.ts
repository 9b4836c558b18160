/*
 * Turns a hero's bead guard into one flat list of attribute bonuses, taken from the beads, the
 * reached formations and the skills of the hero's guard. It reads tables through the functions
 * passed in, not through `DI`, so it doesn't depend on the client's state.
 */
import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';

/** Bonus from a hero's beads, and from the formations that their enhancements have activated. */
export default (({ monsterRefId, beadGuard }, { findSetting, rows }) => {
  if (!beadGuard) return [];
  const { attribute, totalEnhance } = beadGuard;
  const [hero] = rows('monsterRef', { refId: monsterRefId });
  // Position of the hero's class in the setting, which is also the position of its skill in a
  // formation. If it is −1, `skill[guard]` is undefined and no skill counts.
  const guard = (findSetting('preciousBeadConfigRef', 'guardActiveType') ?? []).indexOf(hero?.type ?? 0);
  // Formations add up: with a total of 40, rows that need 10 and 40 would both count, not just the
  // higher one.
  const reached = rows('preciousBeadGuardRef', {}).filter(row => row.activateEnhanceNum <= totalEnhance);
  const skills = reached.flatMap(({ skill }) => (skill[guard] ? rows('skillRef', { id: skill[guard] }) : []));
  return [
    ...attribute.flatMap(({ attributeRefId, attributeValue: incValue }) =>
      rows('preciousBeadAttributeRef', { refId: attributeRefId }).map(({ attributeType: type }) => ({
        type,
        incValue,
      })),
    ),
    ...reached.flatMap(({ extraEffect }) => extraEffect),
    ...skills.flatMap(({ propertyEffect }) => propertyEffect ?? []),
  ];
}) satisfies HeroBonus;
