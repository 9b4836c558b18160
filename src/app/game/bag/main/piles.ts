import { DI } from '#app/controller/di';
import type { CmdItemVO } from '#app/generated/messages';

/** Splits items into stacks that fit into one cell. */
export function splitIntoStacks(items: readonly CmdItemVO[]): CmdItemVO[] {
  return items.flatMap(item =>
    cut(item.count, maxInCell(item.itemRefId)).map(({ size }) => ({ ...item, count: size })),
  );
}

/** Maximum number of these goods in a cell. `undefined` means no limit. */
export function maxInCell(refId: number): number | undefined {
  return DI.ModelMgr.ModelBag.getRefByRefId(refId)?.maxPile;
}

export function cut(count: number, most: number | undefined): { from: number; size: number }[] {
  const full = most || count;
  const parts = [];
  for (let from = 0; from < count; from += full) parts.push({ from, size: Math.min(full, count - from) });
  return parts;
}
