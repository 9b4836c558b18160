import type { List } from '#platform/ui/list';

interface Shelf {
  url: string;
  /** From one row to the next. */
  height: number;
  aRow: number;
}

const empty: Shelf = { url: 'ui://公用0组件/组件_空架', height: 280, aRow: 3 };

/** What stands for a ware that is not there: for the list's `initVirtualList`. */
export const shelfFor = (_index: number, ware: unknown): string | undefined => (ware ? undefined : empty.url);

/** Shelves go on to the counter, also where nothing stands on them. */
export function fillShelves(list: List, wares: readonly unknown[], { height, aRow }: Shelf = empty): void {
  const rows = Math.max(Math.ceil(wares.length / aRow), Math.round(list.height / height));
  list.update2(rows * aRow, wares);
}
