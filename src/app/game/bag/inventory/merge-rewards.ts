import type { Goods } from '#app/ref/row-shapes';
import { aboutGoods } from '#app/widgets/goods/goods-kinds';
import { addInt64, type Int64 } from '#framework/proto/int64';

/** One entry of a reward. `id` is the unique id of a piece that the player now owns. */
export interface Reward extends Goods {
  id?: Int64;
}

/** Adds up the amounts of equal goods. Unique pieces such as heroes keep an entry each. */
export function mergeRewards(rewards: readonly Reward[]): Reward[] {
  const merged = new Map<number, { number: number; ids: Int64[] }>();
  for (const { refId, number, id } of rewards) {
    const total = merged.get(refId) ?? { number: 0, ids: [] };
    merged.set(refId, total);
    total.number = addInt64(total.number, number);
    if (id && aboutGoods(refId).isUnique) total.ids.push(id);
  }
  return [...merged].flatMap(([refId, { number, ids }]) =>
    ids.length ? ids.map(id => ({ refId, number: 1, id })) : [{ refId, number }],
  );
}
