import type { CmdEquipRefineCoreVO, CmdMonsterVO } from '#app/generated/messages';

/** The goods that a core is in the bag: they tell its place and its level. */
export function coreKind({ type, level }: Pick<CmdEquipRefineCoreVO, 'type' | 'level'>): number {
  return 3_100_000 + type * 100 + level;
}

/**
 * How many skills of the forge a hero has room for. Those beyond sleep.
 *
 * @param skillLevels - the levels of all his places together that open each of them
 */
export function openSkillPlaces(
  { refineCoreVO }: Pick<CmdMonsterVO, 'refineCoreVO'>,
  skillLevels: readonly number[],
): number {
  const total = refineCoreVO.reduce((sum, { level }) => sum + level, 0);
  return skillLevels.filter(needed => total >= needed).length;
}
