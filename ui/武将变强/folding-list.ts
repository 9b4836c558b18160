/*
 * Makes a component that one list fills entirely; callers choose just the row.
 */
import { component, type Design, list } from '#design';

export function listPage(item: string): Design {
  return component({ width: 720, height: 1092 }, [
    list('list', item, { left: 0, right: 0, top: 0, bottom: 0, gap: 8, padding: [16, 16, 16, 16] }),
  ]);
}
