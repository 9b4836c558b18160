/*
 * Styles for small backgrounds behind text. Those with `heights` go through `wide`, so they
 * stretch only horizontally and are drawn anew for each height, while `tag` goes through `framed`
 * and stretches both ways. Each `draw` lists its layers from back to front.
 */
import { azurite, camps, cinnabar, gold, malachite, onSilk, type Quality, qualities } from '../colours';
import { down } from '../paint/fill';
import { notched, round } from '../paint/layer';
import { framed, type Style, wide } from './style';

/**
 * The `Record` type makes the compiler demand a colour for each quality.
 */
const tagColours: Record<Quality, string> = {
  white: onSilk.second,
  green: malachite,
  blue: azurite,
  purple: camps.魔,
  orange: camps.神,
  red: cinnabar,
};

/** Plates and pills behind names, values and titles. */
export const plates = {
  plate: {
    heights: [38],
    draw: ({ height }) =>
      wide(height, 12, [
        notched(7, { fill: gold[5], shadow: true }),
        notched(6, { inset: 2, fill: down('#24414D', '#122129') }),
      ]),
  },
  /** Background of a resource: icon on the left, amount on the right. */
  chip: {
    toned: true,
    heights: [40, 44],
    // The end is half the height, so the round caps stay outside the stretched middle. A chip 40
    // high has ends of 20 and a texture 2 × 20 + 16 = 56 wide.
    draw: ({ height, tone }) =>
      wide(
        height,
        height / 2,
        [
          round(height / 2, { fill: tone[9], alpha: 0.86 }),
          round(height / 2 - 1, { inset: 0.75, line: gold[7] }),
        ],
        { margin: 2 },
      ),
  },
  /** Dark background for a label on a scene. */
  pill: {
    heights: [40, 42, 44, 46],
    draw: ({ height }) =>
      wide(height, height / 2, [round(height / 2, { fill: 'rgba(16, 28, 34, 0.88)' })], { margin: 1 }),
  },
  tag: {
    inQualities: true,
    // Needs no `heights`, since its corners of 7 are kept and the middle stretches both ways.
    draw: ({ quality }) => framed(7, [round(5, { fill: tagColours[quality] })], { margin: 1 }),
  },
  /** Background of a player's title. */
  honour: {
    inQualities: true,
    late: true,
    heights: [26],
    draw: ({ height, quality }) => {
      const { dark, edge } = qualities[quality];
      return wide(
        height,
        8,
        [notched(4, { fill: gold[5] }), notched(4, { inset: 1.5, fill: down(dark, edge) })],
        { margin: 1 },
      );
    },
  },
  vip: {
    heights: [24],
    draw: ({ height }) =>
      wide(
        height,
        9,
        [round(7, { fill: gold[9] }), round(5.5, { inset: 1.5, fill: down(gold[1], '#E3B24E') })],
        { margin: 1 },
      ),
  },
} satisfies Record<string, Style>;
