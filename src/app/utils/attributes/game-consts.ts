import { Ref } from '#app/ref/ref';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { ResourceMgr } from '#engine/resource-mgr';
import { StringUtil } from '#framework/string-util';

/** An attribute with the highest values that it can reach. */
interface LimitedEffect extends AttributeEffect {
  maxAddValue?: number;
  maxIncValue?: number;
}

/** Life: the attribute whose icon stands in for a missing one. */
const life = 2;

/**
 * Writes attributes as players read them. An attribute's effect holds an amount and a percentage, in hundredths of a
 * percent. For most attributes the amount is `incValue` and the percentage `addValue`; for special ones, which are
 * percentages by nature, it is the other way round.
 *
 * ```ts
 * label.text = GameConsts.getAttrName(effect.type) + ' +' + GameConsts.getAttrValue(effect);
 * ```
 */
export class GameConsts {
  static readonly __cname = 'GameConsts';

  /** How large the icon of a resource is beside an amount or on a button. */
  static readonly scaleIcon = 0.45;

  static getAttrIcon(type: number): string {
    return ResourceMgr.handlePath((attribute(type) ?? attribute(life))?.icon ?? '');
  }

  static getAttrName(type: number): string {
    return attribute(type)?.name || '未知属性';
  }

  /** Whether an effect is a percentage; without one, whether the attribute is one by nature. */
  static isPercent(effect: AttributeEffect | undefined, type: number): boolean {
    return effect ? !!split(effect, type).percentage : isSpecial(type);
  }

  /** The effect's value as "260", "12.50%" or both. With `short` set, zeros at the end are left out. */
  static getAttrValue(effect: AttributeEffect | undefined, decimals = 2, short = false): string {
    if (!effect) return '0';
    const { percentage, amount } = split(effect, effect.type);
    const texts = [
      percentage ? `${StringUtil.numbebrToFloatStr(percentage / 100, decimals, short)}%` : '',
      amount ? StringUtil.numbebrToFloatStr(amount, 0) : '',
    ];
    return texts.join('') || '0';
  }

  /** A list in which no effect has both an amount and a percentage, so that each fills a line. */
  static mergeAttrsToList<Effect extends LimitedEffect>(
    effects: readonly Effect[] | Readonly<Record<string, Effect>>,
  ): LimitedEffect[] {
    return Object.values<Effect>(effects).flatMap((effect): LimitedEffect[] => {
      const { type, addValue, incValue, maxAddValue, maxIncValue } = effect;
      if (!addValue || !incValue) return [effect];
      return [
        { type, addValue: 0, incValue, maxAddValue: 0, maxIncValue },
        { type, addValue, incValue: 0, maxAddValue, maxIncValue: 0 },
      ];
    });
  }

  /** What players see of an amount that counts what they paid. */
  static changeGold(amount: number, rate = 0.1): number {
    return Math.floor(amount * rate);
  }
}

function attribute(type: number) {
  return Ref.instance.RefMgrattributeRef.getRef('refId', type);
}

function isSpecial(type: number): boolean {
  return attribute(type)?.special === 1;
}

function split(
  { addValue = 0, incValue = 0 }: AttributeEffect,
  type: number,
): { percentage: number; amount: number } {
  return isSpecial(type)
    ? { percentage: incValue, amount: addValue }
    : { percentage: addValue, amount: incValue };
}
