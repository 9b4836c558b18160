/*
 * Builds the text of the goods tips from the facts of the goods and the optional hooks that their
 * kind supplies.
 */
import { DI } from '#app/controller/di';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { aboutGoods } from '#app/widgets/goods/goods-kinds';

/** Full text of the tips. For gear, lists attributes and skills below the description. */
export function textOf(refId: number): string {
  const { desc } = factsOf(refId);
  const { text, attributes, skills } = aboutGoods(refId);
  const raised = attributes?.(refId) ?? [];
  const given = skills?.(refId) ?? [];
  const lines = [desc, ...raised.map(describeAttribute), ...given.map(describeSkill)];
  // A text from the kind wins, even an empty one, as `??` passes over only null and undefined.
  // Otherwise empty lines drop out, so goods without a description don't start with a blank line.
  return text?.(refId) ?? lines.filter(Boolean).join('\n');
}

function describeAttribute(effect: AttributeEffect): string {
  return `${GameConsts.getAttrName(effect.type)} +${GameConsts.getAttrValue(effect)}`;
}

function describeSkill(id: number): string {
  const { name = '', desc = '' } = DI.Ref.RefMgrskillRef.getRef('id', id) ?? {};
  return `${name}：${desc}`;
}
