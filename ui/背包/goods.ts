import { button, column, type Element, row, slider, text, use } from '#design';
import { perQuality } from '../公用0组件/cell';
import { onSilk } from '../公用0组件/goods';

/** The bag's own colour. */
export const hue = 90;

/** Gives a name the colour of the quality that the component around it has. */
export const inQuality = { when: perQuality(quality => ({ color: onSilk(quality) })) };

/** The cell of some goods. */
export function goodsCell(name: string, size = 104): Element {
  return use(name, 'ui://公用0组件/公用_道具_all', { width: size, height: size });
}

/** Sets how many there shall be. */
export function amountRow(): Element {
  return row({ padding: [0, 20], gap: 14 }, [
    button.minus('btn_less'),
    slider('slider', { grow: 1, value: 5, max: 12 }),
    button.plus('btn_more'),
    row({ skin: 'input', width: 92, height: 46, main: 'centre' }, [text.strong('lb_num', '5')]),
  ]);
}

/** The names by which code finds the cell, the goods' name in their quality, and a note below it. */
interface GoodsHeaderNames {
  cell: string;
  name: string;
  note: string;
}

/** What a window is about: the goods beside their name. */
export function goodsHeader({ cell, name, note }: GoodsHeaderNames, title: string, label: string): Element {
  return row({ self: 'stretch', gap: 20, cross: 'start' }, [
    goodsCell(cell, 116),
    column({ grow: 1, gap: 6, padding: [10, 0, 0, 0] }, [
      text.h2(name, title, { self: 'stretch', fit: 'shrink', ...inQuality }),
      text.second(note, label, { self: 'stretch', fit: 'shrink', size: 24 }),
    ]),
  ]);
}
