import type { List } from '#platform/ui/list';

/** Its height is that from one row to the next. */
const empty = { url: 'ui://公用0组件/组件_空架', height: 280, aRow: 3 };

/** What stands for a ware that is not there: for the list's `initVirtualList`. */
export const shelfFor = (_index: number, ware: unknown): string | undefined => (ware ? undefined : empty.url);

/** Shelves go on to the counter, also where nothing stands on them. */
export function fillShelves(list: List, wares: readonly unknown[]): void {
  const { height, aRow } = empty;
  const rows = Math.max(Math.ceil(wares.length / aRow), Math.round(list.height / height));
  list.update2(rows * aRow, wares);
}
