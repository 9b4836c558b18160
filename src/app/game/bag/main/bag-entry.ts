import { goodsIdOf, isBagRecord, type OwnedGoods } from '#app/widgets/goods/goods-identity';
import type { BagPage } from './bag-page';
import { cut, mostInCell } from './piles';

/** Anything that can lie in the bag: a record of the server, or a piece of gear as its model has it. */
export interface BagGoods extends OwnedGoods {
  count?: number;
  level?: number;
  star?: number;
}

/** What a cell of the bag stands for. */
export interface BagEntry<Goods extends object = BagGoods> {
  refId: number;
  /** What is shown, and opened by a tap: the first of the stack. */
  goods: Goods;
  /** Alike pieces that share the cell. */
  stack: readonly Goods[];
  /** How many there are. */
  count: number;
}

/** Lays what lies on a page into cells. */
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
  return [...groups.values()].flatMap(group => inStacks(group, page.mostInCell));
}

function inStacks(group: readonly BagGoods[], most?: number): BagEntry[] {
  const [first] = group;
  const refId = goodsIdOf(first);
  if (isBagRecord(first)) return [{ refId, goods: first, stack: group, count: first.count ?? 0 }];
  return cut(group.length, most ?? mostInCell(refId)).map(({ from, size }) => {
    const stack = group.slice(from, from + size);
    return { refId, goods: stack[0], stack, count: size };
  });
}
