/*
 * Draws round keys and the two chevron arrows. Signs on the close and back keys are given as
 * fractions of the key's size and scaled when drawn, while the arrows have a fixed size. Layers
 * are stacked from the dark or gold base up to the sign.
 */
import { gold } from '../colours';
import { down } from '../paint/fill';
import { type Layer, letter, type Points, polygon, round, stroke } from '../paint/layer';
import { teal } from '../tone';
import { fixed, type Piece, type Style } from './style';

const ivory = '#FFF3DD';

/** A gold ring around a teal ground. */
function ringKey(size: number, ring: number, ...sign: Layer[]): Piece {
  // Each radius shrinks by its inset, which keeps the discs concentric. For size 66 and ring 5.5,
  // the radii are 33, 31.5 and 27.5, so the gold band is 4 wide.
  return fixed(size, size, [
    round(size / 2, { fill: gold[9], shadow: true }),
    round(size / 2 - 1.5, { inset: 1.5, fill: down(gold[1], gold[5], '#B97623') }),
    round(size / 2 - ring, { inset: ring, fill: down(teal[6], teal[8]) }),
    ...sign,
  ]);
}

/**
 * Turns fractions into units: at size 50, 0.33 becomes 16.5. `as const` keeps each pair a tuple,
 * as `Points` needs.
 */
const share = (size: number, points: Points): Points => points.map(([x, y]) => [x * size, y * size] as const);

/**
 * Points left, 37 wide and 68 high, listed in order around its edge. `arrowRight` mirrors it with
 * 37 - x, and `arrow` derives its box from the same size, so a new shape must change those numbers
 * too.
 */
const chevron: Points = [
  [24, 0],
  [37, 9],
  [18, 34],
  [37, 59],
  [24, 68],
  [0, 34],
];

/** A bare chevron to the next thing of its kind; a ring around it would mean "back". */
const arrow = (points: Points): Piece => {
  // The shift by 4 makes room for the outer half of the line of 8. Hence the box of 45 × 76: 37 +
  // 8 and 68 + 8.
  const placed = points.map(([x, y]) => [x + 4, y + 4] as const);
  return fixed(45, 76, [
    polygon(placed, { line: teal[8], lineWidth: 8, fill: teal[8], shadow: true }),
    polygon(placed, { fill: down(gold[1], gold[3], gold[5]) }),
  ]);
};

/** Round keys and arrows. */
export const keys = {
  closeKey: {
    heights: [50],
    draw: ({ height }) =>
      fixed(height, height, [
        round(height / 2, { fill: gold[9], shadow: true }),
        round(height / 2, { inset: 2, fill: down('#F08A6E', '#D34A32', '#AA2E1F') }),
        ...[
          [0.33, 0.67],
          [0.67, 0.33],
        ].map(([from, to]) =>
          stroke(
            share(height, [
              [0.33, from],
              [0.67, to],
            ]),
            { line: ivory, lineWidth: height / 10 },
          ),
        ),
      ]),
  },
  backKey: {
    heights: [74],
    draw: ({ height }) =>
      ringKey(
        height,
        height / 9,
        stroke(
          share(height, [
            [0.59, 0.33],
            [0.38, 0.5],
            [0.59, 0.67],
          ]),
          { line: gold[1], lineWidth: height / 13 },
        ),
      ),
  },
  /** Takes an icon of 0.7 of its size and an outlined label below. */
  roundKey: { heights: [66, 46], draw: ({ height }) => ringKey(height, height / 12) },
  helpKey: {
    heights: [46],
    late: true,
    draw: ({ height }) =>
      fixed(height, height, [
        round(height / 2, { fill: gold[5], shadow: true }),
        round(height / 2, { inset: 2, fill: down(teal[6], teal[8]) }),
        letter('?', 'sans700', height * 0.62, { fill: gold[3] }),
      ]),
  },
  arrowLeft: { draw: () => arrow(chevron) },
  arrowRight: { draw: () => arrow(chevron.map(([x, y]) => [37 - x, y] as const)) },
} satisfies Record<string, Style>;
