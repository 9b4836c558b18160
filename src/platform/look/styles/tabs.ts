import { gold } from '../colours';
import { down } from '../paint/fill';
import { notched } from '../paint/layer';
import { fixed, type Style, wide } from './style';

/** Tabs. */
export const tabs = {
  tabOff: {
    toned: true,
    heights: [74, 54],
    draw: ({ height, tone }) =>
      wide(height, 20, [notched(9, { fill: tone[9] }), notched(8, { inset: 1.5, fill: down(...tone.tab) })], {
        margin: 2,
      }),
  },
  /** 22 higher than the others in a tab bar, equally high in a strip. */
  tabOn: {
    heights: [96, 54],
    draw: ({ height }) =>
      wide(height, 20, [
        notched(10, { fill: gold[9], shadow: true }),
        notched(9, { inset: 2, fill: down('#FFE9AE', '#F0BD58', '#CC8A2C') }),
        notched(8, { inset: 6, line: 'rgba(255, 248, 224, 0.7)' }),
      ]),
  },
  /** The selected tab in the bar of the main screens. Its lower edge lies below the display. */
  homeTabOn: {
    heights: [140],
    draw: ({ height }) =>
      fixed(98, height, [
        notched(10, { inset: [0, 0, -12, 0], fill: gold[9], shadow: true }),
        notched(9, { inset: [2, 2, -12, 2], fill: down('#FFE3A0', '#D99A3C', '#6E4517') }),
        notched(8, { inset: [6, 6, -20, 6], line: 'rgba(255, 240, 200, 0.6)' }),
      ]),
  },
} satisfies Record<string, Style>;
