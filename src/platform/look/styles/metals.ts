import { gold } from '../colours';
import { down } from '../paint/fill';

/** For the edges of frames, signs and seals. */
export const brass = down(gold[3], gold[5], gold[7]);
/** The same where the light falls on it. */
export const brightBrass = down(gold[1], gold[5], gold[7]);
