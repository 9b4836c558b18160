import type { Int64 } from '#framework/proto/int64';
import { allGoods } from './goods-kinds';

/** Any record of something that the player owns. Some kinds use other names for their ids. */
export interface OwnedGoods {
  itemRefId?: number;
  refId?: number;
  uniqueId?: Int64;
  lock?: boolean;
}

/** Whether this is a record of the bag, not a piece of gear. */
export function isBagRecord({ itemRefId, lock }: OwnedGoods): boolean {
  return itemRefId !== undefined && lock !== undefined;
}

export function goodsIdOf(goods: OwnedGoods): number {
  const { itemRefId, refId } = goods;
  return itemRefId ?? refId ?? (find(goods, 'refId') as number | undefined) ?? 0;
}

/** Returns the unique id of a piece. */
export function uniqueIdOf(goods: OwnedGoods): Int64 | undefined {
  return (find(goods, 'uniqueId') as Int64 | undefined) ?? goods.uniqueId;
}

/** Returns the value of an id field whose name depends on the kind. */
function find(goods: OwnedGoods, id: 'refId' | 'uniqueId'): unknown {
  const names = Object.values(allGoods('kinds')).flatMap(({ idNames }) => idNames?.[id] ?? []);
  const name = names.find(name => name in goods);
  return name && Reflect.get(goods, name);
}
