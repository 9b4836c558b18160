import { DI } from '#app/controller/di';
import { EquipInfoState } from '#app/enum/equip';
import type { CmdEquipmentType } from '#app/generated/enums';
import type { CmdMonsterVO } from '#app/generated/messages';
import { equipment } from './equipment-kind';

/** Opens the details of the piece in a hero's slot, or the choice for an empty slot. */
export function openSlot(hero: CmdMonsterVO, type: CmdEquipmentType): void {
  const { CtrlEquip } = DI.CtrlMgr;
  const equip = equipment.wornAt({ hero, slot: type });
  if (equip) CtrlEquip.EquipInfo.load({ equip, state: EquipInfoState.onHero, cmdMonsterVO: hero });
  else CtrlEquip.EquipPutOnDown.load({ monsterUniqueId: hero.monsterUniqueId, equipType: type });
}
