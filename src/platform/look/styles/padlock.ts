import type { Box } from '../paint/box';
import { down } from '../paint/fill';
import { fitted, type Layer, round, shape } from '../paint/layer';
import { teal } from '../tone';

function traceShackle(path: Path2D): void {
  path.moveTo(8.5, 28);
  path.lineTo(8.5, 15.5);
  path.arc(20, 15.5, 11.5, Math.PI, 0);
  path.lineTo(31.5, 28);
}

function traceKeyhole(path: Path2D): void {
  path.arc(20, 33, 4, 0.75 * Math.PI, 0.25 * Math.PI);
  path.lineTo(21.6, 43);
  path.lineTo(18.4, 43);
  path.closePath();
}

const layers: readonly Layer[] = [
  shape(traceShackle, { line: teal[9], lineWidth: 11 }),
  round(6, { inset: [20, 0, 0, 0], fill: teal[9], shadow: true }),
  shape(traceShackle, { line: '#EEF2F0', lineWidth: 6.5 }),
  round(4.5, { inset: [22, 2, 2, 2], fill: down('#FFFFFF', '#C3CFD2') }),
  shape(traceKeyhole, { fill: teal[7] }),
];

/** A white padlock, 40 wide to 52 high. */
export const padlock = (into: Box): Layer => fitted(40, 52, into, layers);
