import { button, type Element, row, slider, text, use } from '#design';

/** The pages of the controller 品质, from white on: the frame of a cell, and the colour of a name on silk. */
const looks = {
  白: { quality: 'white', color: '#58625F' },
  绿: { quality: 'green', color: '#2A6A4C' },
  蓝: { quality: 'blue', color: '#1F5C90' },
  紫: { quality: 'purple', color: '#6E3C98' },
  橙: { quality: 'orange', color: '#A8540F' },
  红: { quality: 'red', color: '#B02A20' },
} as const;

export const qualities = Object.keys(looks);

/** Lets a cell or a name follow the quality of the component that it stands in. */
export const inQuality = { when: { 品质: looks } };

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
