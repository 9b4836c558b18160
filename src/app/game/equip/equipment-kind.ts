/*
 * Adapts equipment to the generic gear interface: lookups go to the equipment model, and both
 * changes go through one request helper. A hero carries raw equipment records without a slot
 * number, so the slot of a piece is found by wrapping its record in `Equip` and reading `type`
 * from the reference row.
 */
import { DI } from '#app/controller/di';
import { EquipPutOnOrTakeOffType } from '#app/enum/equip';
import type { GearKind } from '#app/game/hero/gear/gear-kind';
import type { CmdEquipmentVO, CmdMonsterVO } from '#app/generated/messages';
import { Equip } from './equip';

/** Gear kind of equipment. Each of a hero's four slots takes pieces of one type. */
export const equipment: GearKind<Equip> = {
  piecesFor: type => DI.ModelMgr.ModelEquip.getEquipOfType(type),
  refIdOf: ({ itemRefId }) => itemRefId,
  isFree: ({ owner }) => !owner,
  wornAt({ hero, slot }) {
    const worn = hero.equipments.find(isOfType(slot));
    return worn && DI.ModelMgr.ModelEquip.getEquipVo(worn.equipmentUniqueId);
  },
  order: (left, right) => DI.ModelMgr.ModelEquip.sortEquip(left, right),
  // Returns only a new `equipments` array and leaves `hero` untouched. The slot's old piece is
  // filtered out before the new one is appended, so the two never share it. Without `piece` the
  // slot ends up empty.
  heroWith: ({ hero, slot }, piece) => ({
    equipments: [...hero.equipments.filter(worn => !isOfType(slot)(worn)), ...(piece ? [piece.data] : [])],
  }),
  putOn: ({ hero }, piece) => ask(EquipPutOnOrTakeOffType.PutOn, piece, hero),
  takeOff: ({ hero }, piece) => ask(EquipPutOnOrTakeOffType.TakeOff, piece, hero),
};

function isOfType(type: number): (piece: CmdEquipmentVO) => boolean {
  // A piece without a reference row matches no slot, so `heroWith` keeps it.
  return piece => new Equip(piece).ref?.type === type;
}

function ask(
  operation: EquipPutOnOrTakeOffType,
  { uniqueId }: Equip,
  { monsterUniqueId }: CmdMonsterVO,
): Promise<true | undefined> {
  return DI.ModelMgr.ModelEquip.CmdEquipmentPutOnOrTakeOffReqMsg(operation, uniqueId, monsterUniqueId);
}
