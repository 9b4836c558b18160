/*
 * Looks up a piece of gear in the table that belongs to its kind and turns its attributes or
 * skills into lines of text. The tables must be loaded already, as rows are read synchronously. A
 * `refId` without a row gives an empty list, because the helpers' default parameters replace
 * `undefined`.
 */
import { DI } from '../../controller/di';
import type { AttributeEffect } from '../../ref/row-shapes';
import { GameConsts } from '../../utils/game-consts';
import { BAG_ITEM_TYPE } from '../enum/goods';

/** What a piece of gear does for whoever has it: a line for each attribute and skill. None for other goods. */
export function gearLines(kind: BAG_ITEM_TYPE, refId: number): string[] {
  const { Ref } = DI;
  switch (kind) {
    case BAG_ITEM_TYPE.GEM:
      return attributes(Ref.RefMgrgemstoneRef.getRef('refId', refId)?.extraEffect);
    case BAG_ITEM_TYPE.DECORATION:
      return attributes(Ref.RefMgrdecorationRef.getRef('refId', refId)?.baseEffect);
    case BAG_ITEM_TYPE.CATILLA:
      return attributes(Ref.RefMgrcatillaRef.getRef('refId', refId)?.baseEffect);
    case BAG_ITEM_TYPE.TACTICS:
      return skills(Ref.RefMgrtacticsRef.getRef('refId', refId)?.skillId);
    case BAG_ITEM_TYPE.HERO_WEAPON:
      return skills(Ref.RefMgrimmortalsRef.getRef('refId', refId)?.skill);
    case BAG_ITEM_TYPE.SKYBOOKPLOY:
      // `skill` is a list of lists here; only the first one is shown.
      return skills(Ref.RefMgrskyBookPloyRef.getRef('refId', refId)?.skill[0]);
    default:
      return [];
  }
}

function attributes(effects: readonly AttributeEffect[] = []): string[] {
  // For example `name +value`, with the value formatted by `GameConsts`.
  return effects.map(effect => `${GameConsts.getAttrName(effect.type)} +${GameConsts.getAttrValue(effect)}`);
}

function skills(ids: readonly number[] = []): string[] {
  return ids.map(id => {
    // An unknown skill still gives a line, which consists of the colon alone.
    const { name = '', desc = '' } = DI.Ref.RefMgrskillRef.getRef('id', id) ?? {};
    return `${name}：${desc}`;
  });
}
