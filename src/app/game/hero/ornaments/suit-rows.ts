import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';

/** What so many pieces of a suit give at a star. */
export function suitRow(
  refId: number,
  star: number,
  number: number,
): RefRow<'decorationSuitRef'> | undefined {
  return DI.Ref.RefMgrdecorationSuitRef.getRef(['refId', 'star', 'number'], refId, star, number);
}

/** What four pieces give beyond two: the table has what they give in all. */
export function beyond({ type, ...four }: AttributeEffect, two: AttributeEffect): AttributeEffect {
  return {
    type,
    incValue: (four.incValue ?? 0) - (two.incValue ?? 0),
    addValue: (four.addValue ?? 0) - (two.addValue ?? 0),
  };
}
