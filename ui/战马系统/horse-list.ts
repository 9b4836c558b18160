import type { Element } from '#design';
import { notedList } from '../样板/noted-list';
import type { HeaderArt } from '../样板/scene-header';

/** Header picture with the stable. */
export const stable: HeaderArt = { name: 'hall/stable', top: -262, width: 680, height: 718 };

/** A list of horses. On the page 无 of 有无 a message replaces it. */
export const horseList = (item: string, height: number, note: string): Element =>
  notedList(`ui://战马系统/${item}`, { height, gap: 10, note });
