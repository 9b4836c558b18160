import { DI } from '#app/controller/di';
import { aboutGoods } from '#app/widgets/goods/goods-kinds';

/** Amount of these goods that the player owns. */
export function countGoods(refId: number): number {
  const { count = amountInBag } = aboutGoods(refId);
  return count(refId) ?? 0;
}

function amountInBag(refId: number): number | undefined {
  return DI.CacheMgr.getCmdItemVO(refId)?.count;
}
