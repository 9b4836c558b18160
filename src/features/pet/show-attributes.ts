/*
 * Turns attribute sums into the names, texts and icons of list rows. A sum can carry an amount and
 * a percentage, but attributeText shows one of them, so lists that need both split their sums with
 * amountsAndShares first.
 */
import { DI } from '#app/controller/di';
import type { AttributeSum } from '#app/utils/attributes/attribute-sums';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';

export function attributeName(type: number): string {
  // An unknown attribute gets an empty name instead of failing.
  return FW.G_W(DI.Ref.RefMgrattributeRef.getRef('refId', type)?.simpleName ?? '');
}

/** Returns the amount, or else the percentage: "260", "1.5%". */
export function attributeText({ type, incValue, addValue }: AttributeSum): string {
  return GameConsts.getAttrValue(incValue > 0 ? { type, incValue } : { type, addValue }, 2, true);
}

/** Splits sums that have both an amount and a percentage into two rows. */
export function amountsAndShares(sums: readonly AttributeSum[]): AttributeSum[] {
  // An amount of 260 with a percentage above 0 becomes two rows; a sum with neither disappears.
  return sums.flatMap(({ type, incValue, addValue }) => [
    ...(incValue > 0 ? [{ type, incValue, addValue: 0 }] : []),
    ...(addValue > 0 ? [{ type, incValue: 0, addValue }] : []),
  ]);
}

export function showAttribute(_index: number, row: Component, sum: AttributeSum): void {
  row.tm('img_icon').icon = GameConsts.getAttrIcon(sum.type);
  row.tm('lb_n1').text = `${attributeName(sum.type)}:`;
  row.tm('lb_n2').text = attributeText(sum);
}
