import { DI } from '#app/controller/di';
import type { CmdEquipmentType } from '#app/generated/enums';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { skillRow } from '#app/utils/fight-power-property';
import { findRow } from '#app/utils/fight-power-utils';

/** A setting of smelting, such as the least quality of a piece. */
export function smeltSetting(key: string) {
  return DI.Ref.RefMgrequipmentCastingConfigRef.getRef('key', key)?.value;
}

/** What a level of smelting takes for a hero, and at level 0 what opens the place. */
export function smeltRow(
  { monsterRefId }: CmdMonsterVO,
  type: CmdEquipmentType,
  level: number,
): RefRow<'equipmentCastingRef'> | undefined {
  const camp = DI.ModelMgr.ModelHero.getCampById(monsterRefId);
  return DI.Ref.RefMgrequipmentCastingRef.getRef(['camp', 'type', 'level'], camp, type, level);
}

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
