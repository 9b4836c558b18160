import { faded, gold, silk } from '../colours';
import { down } from '../paint/fill';
import { type Layer, outline } from '../paint/layer';
import type { Tone } from '../tone';
import { fixed, type Piece } from './style';

const farPeaks =
  'M0 72C14 68 22 46 40 40C54 36 62 58 78 62C92 54 98 26 118 20C136 16 146 48 164 59C178 65 190 49 206 45C224 40 236 65 252 68C268 65 276 34 298 29C318 26 328 57 346 64L360 67';
const nearHills = 'M0 92C30 76 58 74 88 87C120 98 150 84 184 80C220 76 246 95 284 92C316 88 338 80 360 84';
const hillSize = { width: 360, height: 115 };
const below = (crest: string): string => `${crest}V${hillSize.height}H0z`;
/** Nothing that is smaller is a page, with hills at its foot. */
const smallestPage = 680;
const barHeight = 104;
/** A well that is lower is full with a few rows. */
const emptiestWell = 420;

/** Hills at the foot of a page, above its bar: what a short list leaves free is no bare wall. */
const hillsOf = (layers: readonly Layer[]): Piece =>
  fixed(hillSize.width, hillSize.height, layers, {
    margin: 0,
    place: (width, height) => {
      // Higher on a taller display, where lists leave more free.
      const reach = Math.min(width, height) < smallestPage ? 0 : Math.max(230, height - 1200);
      return { x: 0, y: height - barHeight - reach, width, height: reach };
    },
  });

export const hills = (tone: Tone): Piece =>
  hillsOf([
    outline(below(farPeaks), { fill: down(faded(tone[6], 0.75), faded(tone[6], 0)) }),
    outline(farPeaks, { line: faded(gold[5], 0.3), lineWidth: 1 }),
    outline(below(nearHills), { fill: down(faded(tone[6], 0.9), faded(tone[7], 0)) }),
    outline(nearHills, { line: faded(gold[5], 0.16), lineWidth: 1 }),
  ]);

/** The same as a pale wash on silk or plaster. */
export const washedHills = (colour: string = silk[4]): Piece =>
  hillsOf([
    outline(below(farPeaks), { fill: down(faded(colour, 0.55), faded(colour, 0)) }),
    outline(below(nearHills), { fill: down(faded(colour, 0.6), faded(colour, 0)) }),
  ]);

/** The same at the foot of a large well, for what few entries leave free. */
export const wellHills: Piece = fixed(
  hillSize.width,
  hillSize.height,
  [
    outline(below(farPeaks), { fill: down(faded(silk[5], 0.3), faded(silk[5], 0.04)) }),
    outline(below(nearHills), { fill: down(faded(silk[5], 0.34), faded(silk[5], 0.06)) }),
  ],
  {
    margin: 0,
    place: (width, height) => {
      const reach = Math.min(width, height) < emptiestWell ? 0 : Math.max(170, 0.3 * height);
      return { x: 4, y: height - reach - 4, width: width - 8, height: reach };
    },
  },
);
