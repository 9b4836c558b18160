/*
 * Loops two flames side by side that flicker in opposite directions.
 */
import { lasting } from './lasting';

/**
 * Ends at its first scale, so the loop doesn't jump. The second flame uses 0.68 - scale: 0.3 and
 * 0.4 become 0.38 and 0.28.
 */
const flicker = [
  { at: 0, scale: 0.3 },
  { at: 0.3, scale: 0.4 },
  { at: 0.5, scale: 0.33 },
  { at: 0.8, scale: 0.42 },
  { at: 1, scale: 0.3 },
];

/** Flames lick at somebody's feet. */
export default lasting(
  0.7,
  { art: 'flame', x: -30, y: 4, moments: flicker },
  { art: 'flame', x: 30, y: 2, moments: flicker.map(({ at, scale }) => ({ at, scale: 0.68 - scale })) },
);
