import type { Element } from '#design';
import { notedList } from '../样板/noted-list';

/** A list of horses, and what the page 有无 says while there are none. */
export const horseList = (item: string, height: number, note: string): Element =>
  notedList(`ui://战马系统/${item}`, { height, gap: 10, note });
