/*
 * Draws the small controls of forms as stacks of layers, listed from the lowest to the topmost.
 * Most of a control's look comes from nesting: a rim, then an inset face, then a knob or mark.
 * Each entry holds a function, so its layers are built when `draw` is called.
 */
import { gold, onTeal } from '../colours';
import { down } from '../paint/fill';
import { type Layer, outline, round } from '../paint/layer';
import { teal } from '../tone';
import { brightBrass } from './metals';
import { fixed, type Piece, type Style, wide } from './style';

const ivory = down('#FFFDF4', '#DCCFB2');
const smallShadow = { colour: 'rgba(8, 14, 18, 0.45)', blur: 3 };

/**
 * `knobLeft` runs from 0 (left) to 30 (right). The side insets add up to 36, which leaves a knob
 * 28 wide and 28 high, round with radius 14. At 30 its insets are 33 on the left and 3 on the
 * right.
 */
const toggle = (edge: string, face: readonly [string, string], knobLeft: number): Piece =>
  fixed(64, 34, [
    round(17, { fill: edge }),
    round(15.5, { inset: 1.5, fill: down(...face) }),
    round(14, { inset: [3, 33 - knobLeft, 3, knobLeft + 3], fill: ivory, shadow: smallShadow }),
  ]);

/**
 * The tick comes last to lie above the box; without arguments the box stays empty.
 */
const checkBox = (...tick: Layer[]): Piece =>
  fixed(34, 34, [round(8, { fill: gold[5], shadow: true }), round(6, { inset: 2, fill: teal[8] }), ...tick]);

/** Switches, sliders and drop-down lists. */
export const switches = {
  toggleOn: { draw: () => toggle('#1F4F3F', ['#2A6852', '#4C9C78'], 30) },
  toggleOff: { draw: () => toggle('#5A564C', ['#6F6A5E', '#98917F'], 0) },
  checkOff: { draw: () => checkBox() },
  checkOn: {
    draw: () => checkBox(outline('M9 17.5L15 23.5L25 11.5', { line: onTeal.good, lineWidth: 5 })),
  },
  /** Knob of a slider, whose track is a `barTrack`. */
  knob: {
    heights: [36],
    draw: ({ height }) =>
      fixed(height, height, [
        round(height / 2, { fill: gold[9], shadow: true }),
        round(height / 2, { inset: 1.5, fill: brightBrass }),
        round(height / 2, { inset: 5.5, fill: ivory }),
      ]),
  },
  /** Button of a drop-down list. */
  dropDown: {
    heights: [50],
    draw: ({ height }) =>
      wide(height, 48, [
        round(9, { fill: teal[9], shadow: true }),
        round(7, { inset: 2, fill: gold[7] }),
        round(6, { inset: 3, fill: down(...teal.tab) }),
        outline(`M82 ${height / 2 - 5}h18l-9 11z`, { fill: gold[3], line: gold[3], lineWidth: 1 }),
      ]),
  },
} satisfies Record<string, Style>;
