import { gold } from '../colours';
import { down } from '../paint/fill';
import { type Layer, round } from '../paint/layer';
import type { Tone } from '../tone';

/** For the edges of frames, signs and seals. */
export const brass = down(gold[3], gold[5], gold[7]);
/** The same where the light falls on it. */
export const brightBrass = down(gold[1], gold[5], gold[7]);

/** The frame of a window, below whatever it holds. */
export const windowFrame = ({ frame }: Tone): Layer[] => [
  round(18, { fill: gold[9], shadow: true }),
  round(16, { inset: 2, fill: brass }),
  round(13, { inset: 5, fill: down(...frame) }),
];
