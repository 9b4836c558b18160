/*
 * Draws a padlock from back to front in a space of 40 × 52 units, with a dark teal silhouette
 * first, then the white shackle and body, then the keyhole.
 */
import type { Box } from '../paint/box';
import { down } from '../paint/fill';
import { fitted, type Layer, outline, round } from '../paint/layer';
import { teal } from '../tone';

const shackle = 'M8.5 28V15.5a11.5 11.5 0 0 1 23 0V28';
const keyhole = 'M17.2 35.8a4 4 0 1 1 5.6 0l-1.2 7.2h-3.2z';

/**
 * The shackle is stroked twice along one path, 11 and then 6.5 wide, which leaves a dark rim of
 * 2.25 on each side.
 */
const layers: readonly Layer[] = [
  outline(shackle, { line: teal[9], lineWidth: 11 }),
  round(6, { inset: [20, 0, 0, 0], fill: teal[9], shadow: true }),
  outline(shackle, { line: '#EEF2F0', lineWidth: 6.5 }),
  round(4.5, { inset: [22, 2, 2, 2], fill: down('#FFFFFF', '#C3CFD2') }),
  outline(keyhole, { fill: teal[7] }),
];

/** A white padlock, 40 wide to 52 high. */
export const padlock = (into: Box): Layer => fitted(40, 52, into, layers);
