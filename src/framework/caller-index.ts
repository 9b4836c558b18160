/** Finds everything that was made for one caller, so that it can end together with it. */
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

  /** The caller's items, in the order added. The list is a copy: items may be removed while walking it. */
  of(caller: unknown): Item[] {
    return [...(this.items.get(caller) ?? [])];
  }
}
