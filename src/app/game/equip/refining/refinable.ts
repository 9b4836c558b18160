import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { settingsOf } from '#app/ref/settings';
import type { Equip } from '../equip';
import { openSkillPlaces } from './refine-cores';

/** A setting of refining, such as the least star of a piece. */
export const refineSetting = settingsOf('equipRefineConfigRef');

/** Whether a piece is good enough for its place to be refined. */
export function isRefinable({ ref }: Equip): boolean {
  const { precious = 0, star = 0 } = ref ?? {};
  return precious >= refineSetting('unlockEquipmentPrecious') && star >= refineSetting('unlockEquipmentStar');
}

/** The places of a hero for skills of the forge. */
export const skillPlaces = [1, 2, 3];

/** The skill of the forge in one of them; nothing while there is none, or it sleeps. */
export function refineSkillAt(
  hero: CmdMonsterVO,
  place: number,
): RefRow<'equipRefineSkillInfoRef'> | undefined {
  const isOpen = place <= openSkillPlaces(hero, refineSetting('skillLevels'));
  const learnt = isOpen && hero.equipRefineSkill.find(({ level }) => level === place);
  return learnt ? DI.Ref.RefMgrequipRefineSkillInfoRef.getRef('refId', learnt.refId) : undefined;
}
