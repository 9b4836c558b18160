import { DI } from '#app/controller/di';
import type { Equip } from '../equip';

/** A setting of refining, such as the least star of a piece. */
export function refineSetting(key: string) {
  return DI.Ref.RefMgrequipRefineConfigRef.getRef('key', key)?.value;
}

/** Whether a piece is good enough for its place to be refined. */
export function isRefinable({ ref }: Equip): boolean {
  const { precious = 0, star = 0 } = ref ?? {};
  return precious >= refineSetting('unlockEquipmentPrecious') && star >= refineSetting('unlockEquipmentStar');
}
