import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { settingsOf } from '#app/ref/settings';
import type { Equip } from '../equip';
import { unlockedSkillSlots } from './refine-cores';

/** Settings of refining. */
export const refineSetting = settingsOf('equipRefineConfigRef');

/** Whether a piece has the quality and stars that refining its slot requires. */
export function isRefinable({ ref }: Equip): boolean {
  const { precious = 0, star = 0 } = ref ?? {};
  return precious >= refineSetting('unlockEquipmentPrecious') && star >= refineSetting('unlockEquipmentStar');
}

/** Slots for refining skills. */
export const skillSlots = [1, 2, 3];

/** Refining skill in a slot. `undefined` if the slot is empty or locked. */
export function refineSkillAt(
  hero: CmdMonsterVO,
  place: number,
): RefRow<'equipRefineSkillInfoRef'> | undefined {
  const isOpen = place <= unlockedSkillSlots(hero, refineSetting('skillLevels'));
  const learnt = isOpen && hero.equipRefineSkill.find(({ level }) => level === place);
  return learnt ? DI.Ref.RefMgrequipRefineSkillInfoRef.getRef('refId', learnt.refId) : undefined;
}
