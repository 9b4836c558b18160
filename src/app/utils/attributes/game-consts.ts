import { Ref } from '#app/ref/ref';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { ResourceMgr } from '#engine/resource-mgr';
import { StringUtil } from '#framework/string-util';

/** An attribute with its maximum values. */
interface LimitedEffect extends AttributeEffect {
  maxAddValue?: number;
  maxIncValue?: number;
}

/** Max HP. Its icon replaces missing ones. */
const life = 2;

/**
 * Formats attributes for players. An effect can hold an amount and a percentage, the latter in ten-thousandths. For
 * most attributes `incValue` is the amount and `addValue` the percentage. For special ones, such as the rate of
 * critical hits, it is the other way round.
 *
 * ```ts
 * label.text = GameConsts.getAttrName(effect.type) + ' +' + GameConsts.getAttrValue(effect);
 * ```
 */
export class GameConsts {
  static readonly __cname = 'GameConsts';

  /** Scale of a resource's icon beside an amount or on a button. */
  static readonly scaleIcon = 0.45;

  static getAttrIcon(type: number): string {
    return ResourceMgr.handlePath((attribute(type) ?? attribute(life))?.icon ?? '');
  }

  static getAttrName(type: number): string {
    return attribute(type)?.name || '未知属性';
  }

  /** Returns whether an effect is a percentage or, without an effect, whether the attribute itself is one. */
  static isPercent(effect: AttributeEffect | undefined, type: number): boolean {
    return effect ? !!split(effect, type).percentage : isSpecial(type);
  }

  /** Formats an effect as "260", "12.50%" or both. With `short`, zeros at the end are dropped. */
  static getAttrValue(effect: AttributeEffect | undefined, decimals = 2, short = false): string {
    if (!effect) return '0';
    const { percentage, amount } = split(effect, effect.type);
    const texts = [
      percentage ? `${StringUtil.numbebrToFloatStr(percentage / 100, decimals, short)}%` : '',
      amount ? StringUtil.numbebrToFloatStr(amount, 0) : '',
    ];
    return texts.join('') || '0';
  }

  /** Splits effects with both an amount and a percentage into two, so that each fills a line of its own. */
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

  /** Converts an amount that counts payments into the number that players see. */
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
