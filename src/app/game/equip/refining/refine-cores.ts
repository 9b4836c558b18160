import type { CmdEquipRefineCoreVO, CmdMonsterVO } from '#app/generated/messages';

/** `refId` of a core in the bag, which encodes its equipment type and level. */
export function coreKind({ type, level }: Pick<CmdEquipRefineCoreVO, 'type' | 'level'>): number {
  return 3_100_000 + type * 100 + level;
}

/**
 * Number of unlocked slots for refining skills. Skills in locked slots have no effect.
 *
 * @param skillLevels - total refining level that unlocks each slot
 */
export function unlockedSkillSlots(
  { refineCoreVO }: Pick<CmdMonsterVO, 'refineCoreVO'>,
  skillLevels: readonly number[],
): number {
  const total = refineCoreVO.reduce((sum, { level }) => sum + level, 0);
  return skillLevels.filter(needed => total >= needed).length;
}
