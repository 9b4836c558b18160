import { gold, type Quality, qualities } from '../colours';
import { type Box, insetBox } from '../paint/box';

/** Colours of a frame: those of a quality, or gold for things without one. */
export type Frame = Quality | 'gold';

const frames = { ...qualities, gold: { light: gold[1], middle: gold[5], edge: gold[9] } };

/** Adds round corners and a frame to a drawing that fills its box. */
export function framed(markup: string, box: Box, frame: Frame): string {
  const { light, middle, edge } = frames[frame];
  const side = Math.min(box.width, box.height);
  const line = (inset: number, width: number, colour: string): string =>
    `<rect ${place(box, inset * side, 0.12 * side)} fill="none" stroke="${colour}" stroke-width="${width * side}"/>`;
  return [
    `<clipPath id="frame-corners"><rect ${place(box, 0, 0.12 * side)}/></clipPath>`,
    `<linearGradient id="frame-rim" x2="0" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${middle}"/></linearGradient>`,
    `<g clip-path="url(#frame-corners)">${markup}</g>`,
    line(0.035, 0.07, edge),
    line(0.04, 0.036, 'url(#frame-rim)'),
  ].join('');
}

/** Returns the SVG attributes of a rectangle inside the box. */
function place(box: Box, inset: number, radius: number): string {
  const { x, y, width, height } = insetBox(box, inset);
  return `x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius - inset}"`;
}
