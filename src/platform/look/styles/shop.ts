import { silk } from '../colours';
import { down } from '../paint/fill';
import { outline, round } from '../paint/layer';
import { teal } from '../tone';
import { fixed, framed, type Style, stretched, wide } from './style';

/** The lower part of a shop item, 2 units inside its edges. */
const priceLine = (edge: string, ...face: [string, string, string]): Style => ({
  heights: [52],
  draw: ({ height }) =>
    wide(
      height,
      12,
      [
        round([0, 0, 10, 10], { fill: edge }),
        round([0, 0, 10, 10], { inset: [2, 0, 0, 0], fill: down(...face) }),
      ],
      { margin: 1 },
    ),
});

/** Cover of a shop item's upper part, 2 units inside its edges. */
const veil = (colour: string): Style => ({
  draw: () => framed(12, [round([10, 10, 0, 0], { fill: colour })], { margin: 1 }),
});

/** Shop items. The whole item is the button. */
export const shop = {
  shopItem: {
    draw: () =>
      framed(14, [
        round(12, { fill: silk[5], shadow: true }),
        round(10, { inset: 2, fill: down('#FFFBF0', '#F3E5C6') }),
      ]),
  },
  price: priceLine('#B5832E', '#FFEBB0', '#F5C75F', '#DFA03C'),
  priceOff: priceLine('#A8A494', '#D8D3C4', '#C9C4B5', '#B9B4A4'),

  /** A pennant in the upper left corner. */
  discount: {
    draw: () =>
      fixed(56, 50, [
        outline('M1 1H55V49L28 38L1 49z', {
          fill: down('#EE6A50', '#C23122'),
          line: '#4E0C0C',
          lineWidth: 2,
          shadow: true,
        }),
        outline('M6 4V41L28 32L50 41V4', { line: '#FFC6A2', alpha: 0.75 }),
      ]),
  },

  /** Cover of a sold-out item, whose price line is `priceOff`. */
  soldOut: veil('rgba(248, 240, 220, 0.62)'),
  /** Cover of a locked item, which stays visible. */
  lockedItem: veil('rgba(20, 38, 46, 0.62)'),
  /** Band across a locked item, for the condition. */
  condition: {
    draw: () => stretched([round(0, { fill: teal[9], alpha: 0.78 })], { width: 4, height: 4 }),
  },
} satisfies Record<string, Style>;
