import { BAG_ITEM_TYPE } from '#app/enum/goods';
import type { Goods } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import { kindOfGoods } from './goods-kinds';

/** An entry of a reward. With an `id` it is one piece that the player now owns. */
export interface Reward extends Goods {
  id?: Int64;
}

/** Kinds of which no two pieces are alike. */
const unique: ReadonlySet<BAG_ITEM_TYPE | undefined> = new Set([
  BAG_ITEM_TYPE.HERO,
  BAG_ITEM_TYPE.RUNE,
  BAG_ITEM_TYPE.JEWEL,
  BAG_ITEM_TYPE.EQUIP,
  BAG_ITEM_TYPE.CATILLA,
  BAG_ITEM_TYPE.REFINE_CORE,
]);

/** Every kind of goods once with all its amounts together, except for pieces that are unique: each stays an entry. */
export function mergeRewards(rewards: readonly Reward[]): Reward[] {
  const merged = new Map<number, { number: number; ids: Int64[] }>();
  for (const { refId, number, id } of rewards) {
    const total = merged.get(refId) ?? { number: 0, ids: [] };
    merged.set(refId, total);
    total.number += number;
    if (id && unique.has(kindOfGoods(refId))) total.ids.push(id);
  }
  return [...merged].flatMap(([refId, { number, ids }]) =>
    ids.length ? ids.map(id => ({ refId, number: 1, id })) : [{ refId, number }],
  );
}
