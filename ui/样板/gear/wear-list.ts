import { type Element, emptyNote, list, stack } from '#design';
import { inset } from '../../公用0组件/cell';
import { gearDialog, type ThemeName } from './gear-dialog';

interface WearListOptions {
  theme: ThemeName;
  /** The name of the list, and the address of its rows: a `candidate`. */
  list?: string;
  item: string;
  height?: number;
  /** What it says while nothing fits. */
  empty: string;
  /** They stay under the finger: the window keeps its size, however few fit. */
  tabs?: Element;
  below?: readonly Element[];
}

/** The window in which a player chooses what a hero wears in one place. */
export const wearList = (
  title: string,
  { theme, list: name = 'list', item, height = 830, empty, tabs, below = [] }: WearListOptions,
) =>
  gearDialog(title, { theme, pages: { 有无: ['有', '无'] }, live: !tabs }, [
    ...(tabs ? [tabs] : []),
    stack({ height }, [
      list(name, item, { ...inset(0), gap: 10, padding: [4, 0, 4, 0], shrinks: true, on: { 有无: '有' } }),
      emptyNote(empty, { isOnTeal: true, on: { 有无: '无' } }),
    ]),
    ...below,
  ]);
