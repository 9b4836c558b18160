import { type Element, emptyNote, list, stack } from '#design';
import { inset } from '../公用0组件/cell';

interface NotedListOptions {
  height: number;
  note: string;
  name?: string;
  gap?: number;
  padding?: [number, number, number, number];
}

/** A list that is as high as its rows. On the page 无 of 有无 a message replaces it. */
export const notedList = (
  item: string,
  { height, note, name = 'list', ...spaces }: NotedListOptions,
): Element =>
  stack({ height }, [
    list(name, item, { ...inset(0), ...spaces, shrinks: true, on: { 有无: '有' } }),
    emptyNote(note, { on: { 有无: '无' } }),
  ]);
