import { type Element, list } from '#design';

/** What a place wins, in cells as high as its row allows. */
export const prizes = (name: string): Element =>
  list(name, 'ui://公用0组件/公用_道具_all', {
    grow: 1,
    height: 112,
    layout: 'row',
    gap: 14,
    padding: [4, 4, 0, 2],
  });
