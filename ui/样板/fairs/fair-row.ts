import { component, type Design, type Element, list, row, shape, stack, text } from '#design';
import type { SkinName } from '#platform/look/skin';
import { inset } from '../../公用0组件/cell';
import { goodsCell } from '../offers/goods';

/** Reduces the cells, to leave a margin to texts and edges. */
const goodsScale = 0.9;

interface RowOptions {
  skin: SkinName;
  hue: number;
  width?: number;
  height?: number;
  pages: Design['controllers'];
  /** Elements above the rewards: the goal and the player's progress. */
  goal: readonly Element[];
  goods: string;
  cell?: string;
  buttons: readonly Element[];
}

/** A row with a goal, its rewards and the buttons for them. */
export const fairRow = (options: RowOptions): Design => {
  const { skin, hue, width = 692, height = 192, pages, goal, goods, cell = goodsCell, buttons } = options;
  return component({ width, height, hue, pages }, [
    shape(skin, inset(0)),
    row({ left: 38, top: 16, height: 38, gap: 12, live: true }, goal),
    list(goods, cell, {
      left: 36,
      top: 64,
      width: (width - 240) / goodsScale,
      height: 118,
      scale: [goodsScale, goodsScale],
      layout: 'row',
      gap: 9,
    }),
    stack({ right: 36, top: 72, width: 160, height: 84 }, buttons),
  ]);
};

export const goal = (name: string, label: string): Element => text.strong(name, label, { size: 27 });
export const progress = (name: string, label: string): Element => text.power(name, label, { size: 25 });
