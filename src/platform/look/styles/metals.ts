import { gold } from '../colours';
import { down } from '../paint/fill';
import { type Layer, round } from '../paint/layer';
import type { Tone } from '../tone';

/** Gradient for the edges of frames, icons and seals. */
export const brass = down(gold[3], gold[5], gold[7]);
/** Gradient for brass in the light. */
export const brightBrass = down(gold[1], gold[5], gold[7]);

/** Frame of a window, below its content. */
export const windowFrame = ({ frame }: Tone): Layer[] => [
  round(18, { fill: gold[9], shadow: true }),
  round(16, { inset: 2, fill: brass }),
  round(13, { inset: 5, fill: down(...frame) }),
];
