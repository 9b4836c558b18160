import { DI } from '#app/controller/di';
import type { CmdEquipmentType } from '#app/generated/enums';
import type { CmdEquipRefineCoreVO, CmdMonsterVO } from '#app/generated/messages';
import type { AttributeEffect, Goods } from '#app/ref/row-shapes';

/** An attribute that refining adds at a level: a row of `equipRefineAttrRef`. */
export interface ExtraAttribute {
  level: number;
  attr: number;
}

/** How far the equipment of a slot is refined. */
export function getEquipeRefineLv(hero: CmdMonsterVO, type: CmdEquipmentType): number {
  return coreOf(hero, type)?.level ?? 0;
}

/** What refining to a level gives in any case. */
export function getEquipRefineBaseEffect(type: CmdEquipmentType, level: number): AttributeEffect | undefined {
  return DI.Ref.RefMgrequipRefineRef.getRef(['type', 'level'], type, level)?.effect[0];
}

/** The further attributes of a slot with the levels that open them. */
export function getEquipRefineTlExtraEffect(
  type: CmdEquipmentType,
  hero: CmdMonsterVO | undefined,
): ExtraAttribute[] {
  return hero ? attributesWith(type, coreOf(hero, type)?.attrList) : [];
}

/** The same with those that were washed in and not yet taken. */
export function getEquipRefineTlExtraEffectTemp(
  type: CmdEquipmentType,
  hero: CmdMonsterVO | undefined,
): ExtraAttribute[] {
  return hero ? attributesWith(type, coreOf(hero, type)?.tempAttrList) : [];
}

/** What an option for luck uses up; nothing for none. */
export function getRefineItemByType(option: number): Goods[] {
  const items = DI.Ref.findSetting('equipRefineConfigRef', 'luckyItems') ?? [];
  const refId = items[option - 1];
  return refId ? [{ refId, number: 1 }] : [];
}

function attributesWith(type: CmdEquipmentType, rolled: readonly number[] = []): ExtraAttribute[] {
  return DI.Ref.RefMgrequipRefineRef.getTlRef('type', type)
    .filter(({ extraEffect }) => extraEffect.length > 0)
    .map(({ level, extraEffect }, at) => ({ level, attr: rolled[at] || extraEffect[at] }));
}

function coreOf({ refineCoreVO }: CmdMonsterVO, type: CmdEquipmentType): CmdEquipRefineCoreVO | undefined {
  return refineCoreVO.find(core => core.type === type);
}
