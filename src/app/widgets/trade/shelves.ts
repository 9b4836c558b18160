import type { List } from '#platform/ui/list';

/** An empty shelf. `height` is the distance between two rows in UI units, `aRow` the number of items in a row. */
const empty = { url: 'ui://公用0组件/组件_空架', height: 280, aRow: 3 };

/** Returns the component for an empty slot, for the list's `initVirtualList`. */
export const shelfFor = (_index: number, item: unknown): string | undefined => (item ? undefined : empty.url);

/** Shows items on shelves, and fills the list's height with empty ones. */
export function fillShelves(list: List, items: readonly unknown[]): void {
  const { height, aRow } = empty;
  const rows = Math.max(Math.ceil(items.length / aRow), Math.round(list.height / height));
  list.update2(rows * aRow, items);
}
