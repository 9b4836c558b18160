import { button, column, type Element, row, slider, text, use } from '#design';
import { perQuality } from '../公用0组件/cell';
import { onSilk } from '../公用0组件/goods';

/** Hue of the bag's screens. */
export const hue = 90;

/** Gives a name the colour of its component's quality. */
export const inQuality = { when: perQuality(quality => ({ color: onSilk(quality) })) };

export function goodsCell(name: string, size = 104): Element {
  return use(name, 'ui://公用0组件/公用_道具_all', { width: size, height: size });
}

/** A slider with buttons for choosing an amount. */
export function amountRow(): Element {
  return row({ padding: [0, 20], gap: 14 }, [
    button.minus('btn_less'),
    slider('slider', { grow: 1, value: 5, max: 12 }),
    button.plus('btn_more'),
    row({ skin: 'input', width: 92, height: 46, main: 'centre' }, [text.strong('lb_num', '5')]),
  ]);
}

/** Names of the children: the goods cell, the goods' name and a note below it. */
interface GoodsHeaderNames {
  cell: string;
  name: string;
  note: string;
}

/** Header of a dialog about goods: their cell, name and a note. */
export function goodsHeader({ cell, name, note }: GoodsHeaderNames, title: string, label: string): Element {
  return row({ self: 'stretch', gap: 20, cross: 'start' }, [
    goodsCell(cell, 116),
    column({ grow: 1, gap: 6, padding: [10, 0, 0, 0] }, [
      text.h2(name, title, { self: 'stretch', fit: 'shrink', ...inQuality }),
      text.second(note, label, { self: 'stretch', fit: 'shrink', size: 24 }),
    ]),
  ]);
}
