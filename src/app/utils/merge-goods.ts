interface OwnedGoods {
  refId: number;
  number: number;
  id?: number;
}

/** Returns a new list with one entry for each kind of goods and its total amount. */
export function mergeGoods(goods: readonly OwnedGoods[]): OwnedGoods[] {
  const merged = new Map<number, OwnedGoods>();
  for (const { refId, number, id } of goods) {
    merged.set(refId, { refId, number: number + (merged.get(refId)?.number ?? 0), id });
  }
  return [...merged.values()];
}
