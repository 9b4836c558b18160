import { DI } from '#app/controller/di';
import type { CmdItemVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import { isBagRecord, type SeenGoods } from '../goods/seen-marks';

/** Anything that can lie in the bag: a record of the server, or a piece of gear as its model has it. */
export interface BagGoods extends SeenGoods {
  new?: boolean;
  /** What horses have in place of `new`. */
  isNew?: boolean;
  count?: number;
  level?: number;
  star?: number;
  quality?: number;
  equipId?: Int64;
  /** The server's record of a horse or weapon. */
  vo?: { star?: number };
  /** The server's record of equipment or a tally. */
  data?: SeenGoods['data'] & { id?: Int64; monsterId?: Int64; intensify?: number };
}

/** What a cell of the bag stands for. */
export interface BagEntry {
  refId: number;
  /** What is shown, and opened by a tap: the first of the stack. */
  goods: BagGoods;
  /** Alike pieces that share the cell. */
  stack: readonly BagGoods[];
  /** How many there are. */
  count: number;
}

export function goodsIdOf({ itemRefId, beadRefId, refId }: BagGoods): number {
  return itemRefId ?? beadRefId ?? refId ?? 0;
}

/** Lets each have a cell of its own. */
export function inCellsOfTheirOwn(all: readonly BagGoods[]): BagEntry[] {
  return all.map(goods => {
    const count = isBagRecord(goods) ? (goods.count ?? 0) : 1;
    return { refId: goodsIdOf(goods), goods, stack: [goods], count };
  });
}

/** Cuts what there is too much of for one cell into piles. */
export function inPiles(items: readonly CmdItemVO[]): CmdItemVO[] {
  return items.flatMap(item =>
    cut(item.count, mostInCell(item.itemRefId)).map(({ size }) => ({ ...item, count: size })),
  );
}

/** Lets pieces of the same kind share cells, in the order in which the first of each came. */
export function mergeShowGroup(
  all: readonly BagGoods[],
  groupOf: (goods: BagGoods) => unknown = goodsIdOf,
  mostOf = mostInCell,
): BagEntry[] {
  const groups = new Map<unknown, BagGoods[]>();
  for (const goods of all) {
    const group = groups.get(groupOf(goods));
    if (group) group.push(goods);
    else groups.set(groupOf(goods), [goods]);
  }
  return [...groups.values()].flatMap(group => {
    const refId = goodsIdOf(group[0]);
    return cut(group.length, mostOf(refId)).map(({ from, size }) => {
      const stack = group.slice(from, from + size);
      return { refId, goods: stack[0], stack, count: size };
    });
  });
}

/** Stratagems are only alike with the same stars. */
export function mergeShowSkyBookGroup(ploys: readonly BagGoods[]): BagEntry[] {
  return mergeShowGroup(
    ploys,
    ploy => `${goodsIdOf(ploy)} ${ploy.star}`,
    () => 999,
  );
}

/** How many of some goods a cell takes; no limit without an answer. */
function mostInCell(refId: number): number | undefined {
  return DI.ModelMgr.ModelBag.getRefByRefId(refId)?.maxPile;
}

function cut(count: number, most: number | undefined): { from: number; size: number }[] {
  const full = most || count;
  const parts = [];
  for (let from = 0; from < count; from += full) parts.push({ from, size: Math.min(full, count - from) });
  return parts;
}
