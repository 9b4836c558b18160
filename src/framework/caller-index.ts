/** Finds all items that belong to a caller, such as its listeners, to end them together with it. */
export class CallerIndex<Item> {
  private readonly items = new Map<unknown, Set<Item>>();

  add(caller: unknown, item: Item): void {
    const items = this.items.get(caller);
    if (items) items.add(item);
    else this.items.set(caller, new Set([item]));
  }

  remove(caller: unknown, item: Item): void {
    const items = this.items.get(caller);
    if (items?.delete(item) && !items.size) this.items.delete(caller);
  }

  /** Returns a copy of the caller's items, in the order added: items may be removed while iterating. */
  of(caller: unknown): Item[] {
    return [...(this.items.get(caller) ?? [])];
  }
}
