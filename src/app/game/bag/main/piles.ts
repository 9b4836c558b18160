import { DI } from '#app/controller/di';
import type { CmdItemVO } from '#app/generated/messages';

/** Cuts what there is too much of for one cell into piles. */
export function inPiles(items: readonly CmdItemVO[]): CmdItemVO[] {
  return items.flatMap(item =>
    cut(item.count, mostInCell(item.itemRefId)).map(({ size }) => ({ ...item, count: size })),
  );
}

/** How many of some goods a cell takes; no limit without an answer. */
export function mostInCell(refId: number): number | undefined {
  return DI.ModelMgr.ModelBag.getRefByRefId(refId)?.maxPile;
}

export function cut(count: number, most: number | undefined): { from: number; size: number }[] {
  const full = most || count;
  const parts = [];
  for (let from = 0; from < count; from += full) parts.push({ from, size: Math.min(full, count - from) });
  return parts;
}
