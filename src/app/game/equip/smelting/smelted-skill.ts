import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { skillRow } from '#app/utils/attributes/fight-power-property';
import { findRow } from '#app/utils/attributes/fight-power-utils';

/** The skill that a place raises: they have the same numbers. */
export interface SmeltedSkill {
  /** The id of its first level. */
  id: number;
  /** His stars give it this level, smelting what is beyond. */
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
