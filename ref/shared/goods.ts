import { ITEM_TYPE } from '#app/enum/goods';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';

/** So much of some goods, as a price or a reward. */
export const goods = (refId: number, number: number): Goods => ({ refId, number });

/** The same in dense tables. */
export type GoodsPair = readonly [refId: number, number: number];

export const goodsOfPairs = (pairs: readonly GoodsPair[]): Goods[] =>
  pairs.map(([refId, number]) => goods(refId, number));

/** Something that a player owns an amount of. */
export function currency(refId: number, key: string, name: string, quality: number, desc = '') {
  return { refId, key, name, precious: quality, order: quality, tips: '货币', desc, icon: `货币_${name}` };
}

/** Something in the bag, of a quality from 1 white to 6 red. Without more columns it is only there to be used up. */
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
