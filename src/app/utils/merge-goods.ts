interface OwnedGoods {
  refId: number;
  number: number;
  id?: number;
}

/** A new list with every kind of goods once and all its amounts together. */
export function mergeGoods(goods: readonly OwnedGoods[]): OwnedGoods[] {
  const merged = new Map<number, OwnedGoods>();
  for (const { refId, number, id } of goods) {
    merged.set(refId, { refId, number: number + (merged.get(refId)?.number ?? 0), id });
  }
  return [...merged.values()];
}
