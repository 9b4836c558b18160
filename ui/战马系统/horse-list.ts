import { type Element, list, stack, text } from '#design';
import { inside } from '../公用0组件/cell';

/** A list of horses, and what the page 有无 says while there are none. */
export const horseList = (item: string, height: number, empty: string): Element =>
  stack({ height }, [
    list('list', `ui://战马系统/${item}`, { ...inside(0), gap: 10, on: { 有无: '有' } }),
    text.second(empty, { centre: 'both', size: 28, on: { 有无: '无' } }),
  ]);
