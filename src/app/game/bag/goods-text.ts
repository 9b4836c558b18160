import { DI } from '#app/controller/di';
import { BAG_ITEM_TYPE } from '#app/enum/goods';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/game-consts';
import { Utils } from '#app/utils/utils';
import { factsOf } from '#app/widgets/goods-facts';

type TextsOf<Text> = { readonly [Kind in BAG_ITEM_TYPE]?: (refId: number) => Text | undefined };

/** Kinds of which more is told than their description, or something else. */
const ownTexts: TextsOf<string> = {
  [BAG_ITEM_TYPE.RUNE](refId) {
    const { possibleAttributes = '', possibleSkills = '' } =
      DI.Ref.RefMgrruneRef.getRef('refId', refId) ?? {};
    return `${possibleAttributes}\n\n${possibleSkills}`;
  },
  [BAG_ITEM_TYPE.BATTLE_HORSE](refId) {
    const skill = DI.Ref.RefMgrbattleHorseRef.getRef('refId', refId)?.skill;
    return DI.Ref.RefMgrskillRef.getRef('id', skill)?.desc;
  },
  [BAG_ITEM_TYPE.PET_MAGIC_DEBRIS]: refId => DI.Ref.getGoodsRef(refId)?.tips,
};

/** What gear does for whoever has it. */
const attributesOf: TextsOf<readonly AttributeEffect[]> = {
  [BAG_ITEM_TYPE.EQUIP](refId) {
    const row = DI.Ref.RefMgrequipmentRef.getRef('refId', refId);
    return row && Utils.getEquipPros(row).map(({ type, value }) => ({ type, incValue: value }));
  },
  [BAG_ITEM_TYPE.GEM]: refId => DI.Ref.RefMgrgemstoneRef.getRef('refId', refId)?.extraEffect,
  [BAG_ITEM_TYPE.DECORATION]: refId => DI.Ref.RefMgrdecorationRef.getRef('refId', refId)?.baseEffect,
  [BAG_ITEM_TYPE.CATILLA]: refId => DI.Ref.RefMgrcatillaRef.getRef('refId', refId)?.baseEffect,
};
const skillsOf: TextsOf<readonly number[]> = {
  [BAG_ITEM_TYPE.TACTICS]: refId => DI.Ref.RefMgrtacticsRef.getRef('refId', refId)?.skillId,
  [BAG_ITEM_TYPE.HERO_WEAPON]: refId => DI.Ref.RefMgrimmortalsRef.getRef('refId', refId)?.skill,
  [BAG_ITEM_TYPE.SKYBOOKPLOY]: refId => DI.Ref.RefMgrskyBookPloyRef.getRef('refId', refId)?.skill[0],
};

/** All that the tips say about some goods: for gear a line for each attribute and skill below the description. */
export function textOf(refId: number): string {
  const { desc } = factsOf(refId);
  const kind = DI.ModelMgr.ModelBag.checkTypeById(refId);
  if (kind === undefined) return desc;
  const attributes = attributesOf[kind]?.(refId) ?? [];
  const skills = skillsOf[kind]?.(refId) ?? [];
  const lines = [desc, ...attributes.map(describeAttribute), ...skills.map(describeSkill)];
  return ownTexts[kind]?.(refId) ?? lines.filter(Boolean).join('\n');
}

function describeAttribute(effect: AttributeEffect): string {
  return `${GameConsts.getAttrName(effect.type)} +${GameConsts.getAttrValue(effect)}`;
}

function describeSkill(id: number): string {
  const { name = '', desc = '' } = DI.Ref.RefMgrskillRef.getRef('id', id) ?? {};
  return `${name}：${desc}`;
}
