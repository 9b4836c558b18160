import { goodsIdOf, isBagRecord, type OwnedGoods } from '#app/widgets/goods/goods-identity';
import type { BagPage } from './bag-page';
import { cut, maxInCell } from './piles';

/** Anything that the bag can hold: a server record, or a piece of gear from its model. */
export interface BagGoods extends OwnedGoods {
  count?: number;
  level?: number;
  star?: number;
}

/** Contents of one cell of the bag. */
export interface BagEntry<Goods extends object = BagGoods> {
  refId: number;
  /** First piece of the stack. The cell shows it, and a tap opens it. */
  goods: Goods;
  /** All pieces in the cell. */
  stack: readonly Goods[];
  count: number;
}

/** Groups the goods of a page into cells. */
export function entriesOn(page: BagPage): BagEntry[] {
  const all: readonly BagGoods[] = page.contents?.() ?? [];
  const groups = new Map<unknown, BagGoods[]>();
  for (const goods of all) {
    const isAlone = !page.hasStacks || isBagRecord(goods);
    const likeness = isAlone ? goods : `${goodsIdOf(goods)} ${goods.star}`;
    const group = groups.get(likeness);
    if (group) group.push(goods);
    else groups.set(likeness, [goods]);
  }
  return [...groups.values()].flatMap(group => inStacks(group, page.maxInCell));
}

function inStacks(group: readonly BagGoods[], most?: number): BagEntry[] {
  const [first] = group;
  const refId = goodsIdOf(first);
  if (isBagRecord(first)) return [{ refId, goods: first, stack: group, count: first.count ?? 0 }];
  return cut(group.length, most ?? maxInCell(refId)).map(({ from, size }) => {
    const stack = group.slice(from, from + size);
    return { refId, goods: stack[0], stack, count: size };
  });
}
