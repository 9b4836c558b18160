import { type Element, list, stack, text } from '#design';
import { inside } from '../公用0组件/cell';

interface NotedListWishes {
  height: number;
  note: string;
  name?: string;
  gap?: number;
  padding?: [number, number, number, number];
}

/** A list, and what the page 有无 says while there is nothing in it. */
export const notedList = (
  item: string,
  { height, note, name = 'list', ...spaces }: NotedListWishes,
): Element =>
  stack({ height }, [
    list(name, item, { ...inside(0), ...spaces, on: { 有无: '有' } }),
    text.second(note, { centre: 'both', size: 28, on: { 有无: '无' } }),
  ]);
