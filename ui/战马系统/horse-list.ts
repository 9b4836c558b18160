import type { Element } from '#design';
import { notedList } from '../样板/noted-list';
import type { HeaderArt } from '../样板/scene-header';

/** Horses on both sides look into the window. */
export const stable: HeaderArt = { name: 'hall/stable', top: -262, width: 680, height: 718 };

/** A list of horses, and what the page 有无 says while there are none. */
export const horseList = (item: string, height: number, note: string): Element =>
  notedList(`ui://战马系统/${item}`, { height, gap: 10, note });
