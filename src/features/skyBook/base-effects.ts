import { AttributeType } from '#app/enum/fight';
import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';

/** Converts the base attributes of a constellation level to effects with names. */
export function baseEffects({
  atk,
  hp,
}: Pick<RefRow<'skyBookMagicLevelRef'>, 'atk' | 'hp'>): (Required<AttributeEffect> & { name: string })[] {
  return [
    { name: '天书攻击', type: AttributeType.atk, incValue: atk, addValue: 0 },
    { name: '天书生命', type: AttributeType.maxHp, incValue: hp, addValue: 0 },
  ];
}
