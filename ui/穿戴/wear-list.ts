import { type Element, list, stack, text } from '#design';
import { velvet } from './velvet';

interface WearListWishes {
  hue: number;
  /** The name of the list, and the address of its rows: a `candidate`. */
  list?: string;
  item: string;
  height?: number;
  /** What it says while nothing fits. */
  empty: string;
  above?: readonly Element[];
  below?: readonly Element[];
}

/** The window in which a player chooses what a hero wears in one place. */
export const wearList = (
  title: string,
  { hue, list: name = 'list', item, height = 920, empty, above = [], below = [] }: WearListWishes,
) =>
  velvet(title, { hue, pages: { 有无: ['有', '无'] } }, [
    ...above,
    stack({ height }, [
      list(name, item, { left: 0, right: 0, top: 0, bottom: 0, gap: 10, padding: [4, 0, 4, 0] }),
      text.secondOnTeal(empty, { centre: 'both', size: 27, on: { 有无: '无' } }),
    ]),
    ...below,
  ]);
