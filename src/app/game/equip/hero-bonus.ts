/*
 * Gathers a hero's effects from refining cores, refining skills and smelting into one flat list.
 * Each source is looked up separately, and a missing reference row adds nothing.
 */
import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';
import { unlockedSkillSlots } from './refining/refine-cores';

/** Attribute bonuses from refining and smelting. */
export default ((hero, { findSetting, rows }) => {
  const { refineCoreVO, equipRefineSkill, equipmentCasting, monsterRefId } = hero;
  const refined = refineCoreVO.flatMap(({ type, level, attrList }) => {
    const steps = rows('equipRefineRef', { type }).filter(step => step.level <= level);
    // The last step reached that has extra effects decides the attributes, which relies on rows in
    // ascending level order. With extra effects at levels 5 and 10, level 7 uses those of level 5.
    const open = steps.filter(({ extraEffect }) => extraEffect.length).at(-1)?.extraEffect ?? [];
    // A rerolled attribute replaces the initial one at the same place. A 0 or a missing entry
    // keeps the initial one.
    const attributes = open.map((first, place) => attrList[place] || first);
    return [
      ...(steps.at(-1)?.effect ?? []),
      ...attributes.flatMap(refId => rows('equipRefineAttrRef', { refId })[0]?.effect ?? []),
    ];
  });
  const places = equipRefineSkill.length
    ? unlockedSkillSlots(hero, findSetting('equipRefineConfigRef', 'skillLevels') ?? [])
    : 0;
  // With 2 places unlocked, skills of level 1 and 2 count and one of level 3 doesn't.
  const skills = equipRefineSkill
    .filter(({ level }) => level <= places)
    .flatMap(({ refId }) => rows('equipRefineSkillInfoRef', { refId })[0]?.effectSkill ?? [])
    .flatMap(id => rows('skillRef', { id })[0]?.propertyEffect ?? []);
  const [kind] = equipmentCasting.length ? rows('monsterRef', { refId: monsterRefId }) : [];
  const smelted = equipmentCasting.flatMap(
    ({ type }) => rows('equipmentCastingRef', { camp: kind?.camp, type, level: 0 })[0]?.extraEffect ?? [],
  );
  return [...refined, ...skills, ...smelted];
}) satisfies HeroBonus;
