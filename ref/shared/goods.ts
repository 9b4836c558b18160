import { ITEM_TYPE } from '#app/enum/goods';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';

/** An amount of goods, as a price or a reward. */
export const goods = (refId: number, number: number): Goods => ({ refId, number });

/** Short form of goods for large tables. */
export type GoodsPair = readonly [refId: number, number: number];

export const goodsOfPairs = (pairs: readonly GoodsPair[]): Goods[] =>
  pairs.map(([refId, number]) => goods(refId, number));

/** A row for a currency. */
export function currency(refId: number, key: string, name: string, quality: number, desc = '') {
  return { refId, key, name, precious: quality, order: quality, tips: '货币', desc, icon: `货币_${name}` };
}

/**
 * A row for an item in the bag. Qualities are from 1 (white) to 6 (red). Without further columns, players can't use the
 * item directly.
 */
export function item(
  refId: number,
  name: string,
  quality: number,
  desc: string,
  more: Partial<RefRow<'itemRef_2'>> = {},
): RefRow<'itemRef_2'> {
  const icon = `道具_${name}`;
  const type = ITEM_TYPE.ITEM;
  return { refId, name, icon, type, precious: quality, order: quality, desc, maxPile: 9999, ...more };
}
