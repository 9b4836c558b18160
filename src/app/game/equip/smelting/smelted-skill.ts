import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { skillRow } from '#app/utils/attributes/fight-power-property';
import { findRow } from '#app/utils/attributes/fight-power-utils';

/** Skill that smelting a slot raises. Slot and skill have the same index. */
export interface SmeltedSkill {
  /** Id of the skill's first level. */
  id: number;
  /** Skill level from the hero's stars. Smelting adds to it. */
  fromStars: number;
}

export function smeltedSkill({ monsterRefId, star }: CmdMonsterVO, index: number): SmeltedSkill | undefined {
  const ids = DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId)?.skill[index];
  const levels = DI.Ref.RefMgrmonsterStarRankLimitRef.getRef('monsterStarRefId', star)?.skillLevel;
  return ids && { id: ids[0], fromStars: levels?.[index] ?? 1 };
}

export function rowAt({ id }: SmeltedSkill, level: number): RefRow<'skillRef'> | undefined {
  return skillRow(findRow, id, level);
}
