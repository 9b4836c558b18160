import { gold } from '../colours';
import { down } from '../paint/fill';
import { type Layer, letter, outline, round, sign } from '../paint/layer';
import { teal } from '../tone';
import { fixed, type Piece, type Style } from './style';

const ivory = '#FFF3DD';

/** A round button with a gold ring and a teal background. */
function ringButton(size: number, ring: number, ...icon: Layer[]): Piece {
  return fixed(size, size, [
    round(size / 2, { fill: gold[9], shadow: true }),
    round(size / 2 - 1.5, { inset: 1.5, fill: down(gold[1], gold[5], '#B97623') }),
    round(size / 2 - ring, { inset: ring, fill: down(teal[6], teal[8]) }),
    ...icon,
  ]);
}

/** Arrow to the next object of the same kind. It has no ring, because that would mean "back". */
const arrow = (path: string): Piece =>
  fixed(45, 76, [
    outline(path, { line: teal[8], lineWidth: 8, fill: teal[8], shadow: true }),
    outline(path, { fill: down(gold[1], gold[3], gold[5]) }),
  ]);

/** Round buttons and arrows. */
export const roundButtons = {
  closeButton: {
    heights: [50],
    draw: ({ height }) =>
      fixed(height, height, [
        round(height / 2, { fill: gold[9], shadow: true }),
        round(height / 2, { inset: 2, fill: down('#F08A6E', '#D34A32', '#AA2E1F') }),
        sign('M33 33L67 67M67 33L33 67', height, { line: ivory, lineWidth: 10 }),
      ]),
  },
  backButton: {
    heights: [74],
    draw: ({ height }) =>
      ringButton(height, height / 9, sign('M59 33L38 50L59 67', height, { line: gold[1], lineWidth: 7.7 })),
  },
  /** The icon takes 0.7 of its size; the outlined label lies below. */
  roundButton: { heights: [66, 46], draw: ({ height }) => ringButton(height, height / 12) },
  helpButton: {
    heights: [46],
    draw: ({ height }) =>
      fixed(height, height, [
        round(height / 2, { fill: gold[5], shadow: true }),
        round(height / 2, { inset: 2, fill: down(teal[6], teal[8]) }),
        letter('?', 'sans700', height * 0.62, { fill: gold[3] }),
      ]),
  },
  arrowLeft: { draw: () => arrow('M28 4L41 13L22 38L41 63L28 72L4 38z') },
  arrowRight: { draw: () => arrow('M17 4L4 13L23 38L4 63L17 72L41 38z') },
} satisfies Record<string, Style>;
