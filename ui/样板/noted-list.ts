import { type Element, emptyNote, list, stack } from '#design';
import { inset } from '../公用0组件/cell';

interface NotedListOptions {
  height: number;
  note: string;
  name?: string;
  gap?: number;
  padding?: [number, number, number, number];
}

/** A list that is shorter while it has few rows, and what the page 有无 says while it has none. */
export const notedList = (
  item: string,
  { height, note, name = 'list', ...spaces }: NotedListOptions,
): Element =>
  stack({ height }, [
    list(name, item, { ...inset(0), ...spaces, shrinks: true, on: { 有无: '有' } }),
    emptyNote(note, { on: { 有无: '无' } }),
  ]);
