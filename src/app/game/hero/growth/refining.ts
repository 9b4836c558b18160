import { DI } from '#app/controller/di';
import type { CmdEquipmentType } from '#app/generated/enums';
import type { CmdEquipRefineCoreVO, CmdMonsterVO } from '#app/generated/messages';
import type { AttributeEffect, Goods } from '#app/ref/row-shapes';

/** An attribute that refining adds at a level. `attr` is a row of `equipRefineAttrRef`. */
export interface ExtraAttribute {
  level: number;
  attr: number;
}

/** Returns the refining level of a slot's equipment. */
export function getEquipeRefineLv(hero: CmdMonsterVO, type: CmdEquipmentType): number {
  return coreOf(hero, type)?.level ?? 0;
}

/** Returns the fixed attribute of a refining level. */
export function getEquipRefineBaseEffect(type: CmdEquipmentType, level: number): AttributeEffect | undefined {
  return DI.Ref.RefMgrequipRefineRef.getRef(['type', 'level'], type, level)?.effect[0];
}

/** Returns the additional attributes of a slot, with the levels that unlock them. */
export function getEquipRefineTlExtraEffect(
  type: CmdEquipmentType,
  hero: CmdMonsterVO | undefined,
): ExtraAttribute[] {
  return hero ? attributesWith(type, coreOf(hero, type)?.attrList) : [];
}

/** Returns the additional attributes including rerolled ones that aren't accepted yet. */
export function getEquipRefineTlExtraEffectTemp(
  type: CmdEquipmentType,
  hero: CmdMonsterVO | undefined,
): ExtraAttribute[] {
  return hero ? attributesWith(type, coreOf(hero, type)?.tempAttrList) : [];
}

/** Returns the lucky item for an option, or an empty list for none. */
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
