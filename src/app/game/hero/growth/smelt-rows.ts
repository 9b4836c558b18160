import { DI } from '#app/controller/di';
import type { CmdEquipmentType } from '#app/generated/enums';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { settingsOf } from '#app/ref/settings';

/** A setting of smelting, such as the least quality of a piece. */
export const smeltSetting = settingsOf('equipmentCastingConfigRef');

/** What a level of smelting takes for a hero, and at level 0 what opens the place. */
export function smeltRow(
  { monsterRefId }: CmdMonsterVO,
  type: CmdEquipmentType,
  level: number,
): RefRow<'equipmentCastingRef'> | undefined {
  const camp = DI.ModelMgr.ModelHero.getCampById(monsterRefId);
  return DI.Ref.RefMgrequipmentCastingRef.getRef(['camp', 'type', 'level'], camp, type, level);
}
