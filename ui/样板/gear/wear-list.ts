import { type Element, emptyNote, list, stack } from '#design';
import { inset } from '../../公用0组件/cell';
import { gearDialog, type ThemeName } from './gear-dialog';

interface WearListOptions {
  theme: ThemeName;
  /** Name of the list, and address of its rows, which {@link candidate} creates. */
  list?: string;
  item: string;
  height?: number;
  /** Message if no piece fits. */
  empty: string;
  /** Tabs above the list. With tabs the window keeps its height, so that they don't move. */
  tabs?: Element;
  below?: readonly Element[];
}

/** Window to choose a piece of gear for a slot. */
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
