import { HeroSkillInfonNameColorType } from '#app/enum/colours';
import type { EquipmentAttributes } from '#app/ref/rows/equip';
import { EquipProVO } from './attributes/equip-pro-vo';
import { equipmentAttributes } from './attributes/fight-power-property';
import { itemColour } from './item-colour';
import { mergeGoods } from './merge-goods';

/** Index 0 is quality 1. */
const itemColourNames = ['白色', '绿色', '蓝色', '紫色', '橙色', '红色', '金色'];
/** Index 0 is level 1. */
const skillColours = Object.values(HeroSkillInfonNameColorType).reverse();
const skillColourNames = itemColourNames.slice(1, 6);

/** Helpers for screens that show goods: colours of qualities, short numbers, random choices. */
export class Utils {
  static readonly __cname = 'Utils';

  static readonly getItemColor = itemColour;
  static readonly mergeGoods = mergeGoods;

  static getItemColorName(quality: number): string | undefined {
    return entryOrLast(itemColourNames, quality);
  }

  static getSkillColor(level: number): string | undefined {
    return entryOrLast(skillColours, level);
  }

  static getSkillColorName(level: number): string | undefined {
    return entryOrLast(skillColourNames, level);
  }

  /** Formats numbers from 10,000 on in units of 万. */
  static changeNumberToStr(number: number): string {
    return number < 10_000 ? String(number) : `${Math.round(number / 10_000)}万`;
  }

  /** Draws one of the pairs by weight and returns its index or, with `returnValue`, its value. */
  static randomWeight(pairs: readonly (readonly [value: unknown, weight: number])[]): number;
  static randomWeight<Value>(
    pairs: readonly (readonly [value: Value, weight: number])[],
    returnValue: true,
  ): Value;
  static randomWeight(pairs: readonly (readonly [unknown, number])[], returnValue = false): unknown {
    let left = Math.random() * pairs.reduce((sum, [, weight]) => sum + weight, 0);
    const drawn = pairs.findIndex(([, weight]) => {
      left -= weight;
      return left < 0;
    });
    const position = Math.max(drawn, 0);
    return returnValue ? pairs[position]?.[0] : position;
  }

  /** Returns the attributes of a piece of equipment. */
  static getEquipPros(attributes: EquipmentAttributes): EquipProVO[] {
    return Object.entries(equipmentAttributes)
      .map(([column, type]) => Utils.getProOf(attributes[column as keyof EquipmentAttributes], type))
      .filter(attribute => attribute !== undefined);
  }

  /** Returns an attribute raised by two bonuses, in ten-thousandths. */
  static getProOf(value: number, type: number, bonus1 = 0, bonus2 = 0): EquipProVO | undefined {
    if (!value || !type) return undefined;
    return new EquipProVO(type, value * (1 + (bonus1 + bonus2) / 10_000));
  }

  /**
   * Parses an attribute given as [type, amount, percentage in ten-thousandths]. With `keepRaw`, the percentage isn't
   * converted into a fraction.
   */
  static analysisDesignPro(
    [type, amount, percentage]: readonly number[] = [],
    keepRaw = false,
  ): EquipProVO | undefined {
    if (amount > 0) return new EquipProVO(type, amount);
    if (percentage > 0) return new EquipProVO(type, keepRaw ? percentage : percentage / 10_000, true);
    return undefined;
  }
}

/** Returns the entry at a position counted from 1, or the last one beyond the end. */
function entryOrLast<Entry>(list: readonly Entry[], place: number): Entry | undefined {
  return list[Math.min(place, list.length) - 1];
}
