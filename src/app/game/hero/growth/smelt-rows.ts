import { DI } from '#app/controller/di';
import type { CmdEquipmentType } from '#app/generated/enums';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { settingsOf } from '#app/ref/settings';

/** Reads a setting of smelting, such as the minimum quality of a piece. */
export const smeltSetting = settingsOf('equipmentCastingConfigRef');

/** Returns the requirements of a smelting level. Level 0 unlocks the slot. */
export function smeltRow(
  { monsterRefId }: CmdMonsterVO,
  type: CmdEquipmentType,
  level: number,
): RefRow<'equipmentCastingRef'> | undefined {
  const camp = DI.ModelMgr.ModelHero.getCampById(monsterRefId);
  return DI.Ref.RefMgrequipmentCastingRef.getRef(['camp', 'type', 'level'], camp, type, level);
}
